/*
 * Reflects over the record types so that the tests can check the wire format without trusting the
 * code that produces it. The properties that carry a field attribute are the sole source for all
 * of it: they steer the filling of a record, the changes that Disturb makes and the protobuf-net
 * model that serves as second encoder. Filling and describing both recurse into embedded records.
 * Values come from a seeded generator, so the same type and seed give the same record again.
 */
using System.Collections;
using System.Reflection;
using ProtoBuf.Meta;
using Zanra;

/// <summary>
/// Knows a record by its field table alone: an independent encoder for it, and values to fill it with.
/// </summary>
internal static class Referee
{
    public static Type[] RecordTypes { get; } =
        [.. typeof(Message).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Message)) && !type.IsAbstract)];

    public static Message Empty(Type type) => (Message)Activator.CreateInstance(type)!;

    /// <summary>A record with every field set, its lists and embedded records included.</summary>
    public static Message Filled(Type type, int seed)
    {
        Message record = Empty(type);
        var random = new Random(seed);
        foreach ((PropertyInfo property, FieldAttribute field) in Fields(type))
        {
            if (field is RepeatedAttribute)
            {
                // A list is filled in place, so the record's constructor must have created it. Two
                // elements show whether repetition and order survive.
                var list = (IList)property.GetValue(record)!;
                list.Add(Value(list.GetType().GenericTypeArguments[0], random));
                list.Add(Value(list.GetType().GenericTypeArguments[0], random));
            }
            else
            {
                property.SetValue(record, Value(property.PropertyType, random));
            }
        }

        return record;
    }

    /// <summary>Changes everything in a record that its copies must not share.</summary>
    public static void Disturb(Message record)
    {
        foreach ((PropertyInfo property, FieldAttribute field) in Fields(record.GetType()))
        {
            object? value = property.GetValue(record);
            if (value is Message embedded)
            {
                Disturb(embedded);
            }
            else if (value is IList list && field.Copying != Copying.Shared)
            {
                // Elements are changed before the list is emptied, because a copy may have a list
                // of its own that still holds the same element objects.
                foreach (Message element in list.OfType<Message>())
                {
                    Disturb(element);
                }

                list.Clear();
            }
            else if (value is uint number)
            {
                property.SetValue(record, number + 1);
            }
            else if (value is float amount)
            {
                property.SetValue(record, amount + 1);
            }
        }
    }

    public static RuntimeTypeModel Model(Type type)
    {
        RuntimeTypeModel model = RuntimeTypeModel.Create();
        Describe(model, type);
        return model;
    }

    private static void Describe(RuntimeTypeModel model, Type type)
    {
        // The type is added to the model before its fields are walked, so this check also ends the
        // recursion for a type that is reached twice.
        if (model.IsDefined(type))
        {
            return;
        }

        // With the default behaviour off, protobuf-net knows just the fields that are added below.
        MetaType meta = model.Add(type, applyDefaultBehaviour: false);
        foreach ((PropertyInfo property, FieldAttribute field) in Fields(type))
        {
            ValueMember member = meta.AddField(field.Tag, property.Name);
            member.IsRequired = field is RequiredAttribute;
            if (field is OptionalAttribute)
            {
                // protobuf-net leaves out a member that equals its default, so the default has to
                // be what a fresh record holds.
                member.DefaultValue = property.PropertyType == typeof(string) ? "" : property.GetValue(Empty(type));
            }

            Type value = field is RepeatedAttribute
                ? property.PropertyType.GenericTypeArguments[0]
                : property.PropertyType;
            if (value.IsSubclassOf(typeof(Message)))
            {
                Describe(model, value);
            }
        }
    }

    private static IEnumerable<(PropertyInfo Property, FieldAttribute Field)> Fields(Type type) =>
        from property in type.GetProperties()
        let field = property.GetCustomAttribute<FieldAttribute>()
        where field != null
        select (property, field);

    private static object Value(Type type, Random random)
    {
        if (type.IsSubclassOf(typeof(Message)))
        {
            return Filled(type, random.Next());
        }

        if (type.IsEnum)
        {
            Array members = Enum.GetValues(type);
            return members.GetValue(random.Next(members.Length))!;
        }

        return Type.GetTypeCode(type) switch
        {
            TypeCode.UInt32 => (uint)random.NextInt64(uint.MaxValue) >> random.Next(32),
            TypeCode.Int32 => random.Next(int.MinValue, int.MaxValue) >> random.Next(32),
            TypeCode.Single => (random.NextSingle() * 200) - 100,
            TypeCode.Boolean => random.Next(2) == 1,
            TypeCode.String => new string('é', random.Next(100)) + "x",
            _ => throw new NotSupportedException(type.Name),
        };
    }
}
