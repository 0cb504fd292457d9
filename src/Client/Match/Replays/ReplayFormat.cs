using System.Buffers.Binary;
using System.Collections;
using System.Formats.Nrbf;
using System.IO.Compression;
using System.Reflection;

namespace Zanra;

/// <summary>
/// A replay as bytes: an object graph in the .NET Remoting binary format. What is read is led by our own classes,
/// whose members are looked up by name; no type is ever made from a name in a file.
/// </summary>
public static class ReplayFormat
{
    /// <summary>The most bytes that a replay may have, packed or unpacked.</summary>
    public const int Largest = 16 << 20;

    /// <summary>The most slots that the arrays of a replay may declare together: empty ones cost no bytes.</summary>
    private const int MostSlots = 1 << 20;

    private const string Identity = ", Version=0.0.0.0, Culture=neutral, PublicKeyToken=null";

    private static readonly NrbfType s_handler = new("System.ComponentModel.PropertyChangedEventHandler", "System");
    private static readonly Dictionary<Type, Member[]> s_members = [];

    public static byte[] Write(ReplayFile replay)
        => NrbfWriter.Write(Describe(replay, new(ReferenceEqualityComparer.Instance)));

    /// <summary>Reads up to the stream's end record, or throws an <see cref="InvalidDataException"/>.</summary>
    public static ReplayFile Read(byte[] payload)
    {
        try
        {
            ClassRecord root = NrbfDecoder.DecodeClassRecord(new MemoryStream(payload));
            return (ReplayFile)new Reading().Take(root, typeof(ReplayFile));
        }
        catch (Exception error) when (error is not InvalidDataException)
        {
            // The decoder answers damaged bytes with a dozen kinds of exception.
            throw new InvalidDataException(error.Message, error);
        }
    }

    /// <summary>The payload's length, and then the payload as a gzip member.</summary>
    public static byte[] Pack(byte[] payload)
    {
        using MemoryStream packed = new();
        new BinaryWriter(packed).Write(payload.Length);
        using (GZipStream zip = new(packed, CompressionLevel.Optimal, leaveOpen: true))
        {
            zip.Write(payload);
        }

        return packed.ToArray();
    }

    /// <summary>Undoes <see cref="Pack"/>, or throws an <see cref="InvalidDataException"/>.</summary>
    public static byte[] Unpack(byte[] packed)
    {
        if (!BinaryPrimitives.TryReadInt32LittleEndian(packed, out int length) || length is < 0 or > Largest)
        {
            throw new InvalidDataException($"A replay cannot have {length} bytes.");
        }

        byte[] payload = new byte[length];
        using GZipStream zip = new(
            new MemoryStream(packed, sizeof(int), packed.Length - sizeof(int)), CompressionMode.Decompress);
        return payload[..zip.ReadAtLeast(payload, length, throwOnEndOfStream: false)];
    }

    /// <summary>A class's own fields as they are declared; then, of a message, what travels, by its tags.</summary>
    private static Member[] MembersOf(Type type)
    {
        if (!s_members.TryGetValue(type, out Member[]? members))
        {
            s_members[type] = members =
            [
                .. type.GetFields(BindingFlags.Instance | BindingFlags.Public)
                    .OrderBy(field => field.MetadataToken)
                    .Select(field => new Member(field.Name, field.FieldType, field.GetValue, field.SetValue)),
                .. type.GetProperties()
                    .Where(property => property.GetCustomAttribute<FieldAttribute>() is { OnlyTravels: false })
                    .OrderBy(property => property.GetCustomAttribute<FieldAttribute>()!.Tag)
                    .Select(property => new Member(
                        $"_{property.Name}", property.PropertyType, property.GetValue, SetterOf(property))),
            ];
        }

        return members;
    }

    /// <summary>The lists of a message can only be filled.</summary>
    private static Action<object, object> SetterOf(PropertyInfo property) => property.CanWrite
        ? property.SetValue
        : (owner, items) => ((List<int>)property.GetValue(owner)!).AddRange((List<int>)items);

    private static NrbfType NameOf(Type type) => type switch
    {
        { IsGenericType: true } => NameOf(type.GenericTypeArguments[0]).ListType,
        { IsPrimitive: true } => new NrbfType(type.FullName!),
        _ => new NrbfType(type.FullName!, type.Assembly.GetName().Name + Identity, type.IsEnum),
    };

    private static NrbfObject Describe(object value, Dictionary<object, NrbfObject> described)
    {
        if (!described.TryGetValue(value, out NrbfObject? record))
        {
            Type type = value.GetType();
            described[value] = record = value switch
            {
                Enum => new NrbfObject(NameOf(type)).With("value__", (int)value),
                List<int> numbers => new NrbfObject(NameOf(type))
                    .With("_items", numbers.ToArray()).With("_size", numbers.Count).With("_version", 0),
                IList items => NrbfObject.ListOf(
                    NameOf(type.GenericTypeArguments[0]),
                    [.. items.Cast<object>().Select(item => Describe(item, described))]),
                _ => DescribeMembers(value, described),
            };
        }

        return record;
    }

    private static NrbfObject DescribeMembers(object owner, Dictionary<object, NrbfObject> described)
    {
        NrbfObject record = new(NameOf(owner.GetType()));
        foreach (Member member in MembersOf(owner.GetType()))
        {
            object? value = member.Get(owner);
            if (member.IsPlain)
            {
                record.Members.Add((member.Name, member.Type, value));
            }
            else
            {
                record.With(member.Name, NameOf(member.Type), value is null ? null : Describe(value, described));
            }
        }

        return owner is Message
            ? record.With("PropertyChanged", s_handler, null).With("extensionObject", NameOf(typeof(IExtensible)), null)
            : record;
    }

    private sealed record Member(string Name, Type Type, Func<object, object?> Get, Action<object, object> Set)
    {
        public bool IsPlain => Type.IsPrimitive || Type == typeof(string) || Type == typeof(DateTime);
    }

    /// <summary>One pass over a stream. What it holds once is made once.</summary>
    private sealed class Reading
    {
        private readonly Dictionary<(SerializationRecordId, Type), object> _made = [];
        private long _slots;

        public object Take(object? stored, Type type)
        {
            if (stored is not ClassRecord record)
            {
                throw new InvalidDataException($"A {type.Name} is missing.");
            }

            if (!_made.TryGetValue((record.Id, type), out object? made))
            {
                _made[(record.Id, type)] = made = type switch
                {
                    { IsEnum: true } => Enum.ToObject(type, record.GetInt32("value__")),
                    { IsGenericType: true } => TakeList(record, type),
                    _ => TakeMembers(record, type),
                };
            }

            return made;
        }

        private IList TakeList(ClassRecord record, Type type)
        {
            ArrayRecord? items = record.GetArrayRecord("_items");
            int size = record.GetInt32("_size");
            if (items is not { Lengths: [int length] } || size < 0 || size > length || (_slots += length) > MostSlots)
            {
                throw new InvalidDataException("A list is of an impossible length.");
            }

            if (type == typeof(List<int>))
            {
                return ((SZArrayRecord<int>)items).GetArray()[..size].ToList();
            }

            IList list = (IList)Activator.CreateInstance(type)!;
            foreach (SerializationRecord? item in ((SZArrayRecord<SerializationRecord>)items).GetArray()[..size])
            {
                list.Add(Take(item, type.GenericTypeArguments[0]));
            }

            return list;
        }

        private object TakeMembers(ClassRecord record, Type type)
        {
            if (record.TypeName.FullName != type.FullName)
            {
                throw new InvalidDataException($"Something else stands in the place of a {type.Name}.");
            }

            object owner = Activator.CreateInstance(type)!;
            foreach (Member member in MembersOf(type))
            {
                if (record.HasMember(member.Name) && record.GetRawValue(member.Name) is { } stored)
                {
                    switch (member.IsPlain ? stored : Take(stored, member.Type))
                    {
                        case float number when !float.IsFinite(number):
                        case Enum choice when !Enum.IsDefined(member.Type, choice):
                            // The match could do nothing with it: the member keeps its default.
                            break;
                        case DateTime { Kind: DateTimeKind.Local } date:
                            // The decoder marks it as local and leaves the ticks as they are stored, in UTC.
                            member.Set(owner, new DateTime(date.Ticks, DateTimeKind.Utc).ToLocalTime());
                            break;
                        case object value:
                            member.Set(owner, value);
                            break;
                    }
                }
            }

            return owner;
        }
    }
}
