/*
 * Turns objects into XML and back by reflection. Write names the root after the record's runtime
 * type and lets WriteElement descend through values, lists and members. Read checks that root name
 * and lets ReadElement descend likewise, led by the declared types rather than by the document.
 * Both directions share MembersOf and NameOf, so a change there alters what is written and what is
 * looked for together.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Xml;
using System.Xml.Linq;
using System.Xml.Serialization;

/// <summary>
/// Writes and reads records of plain values, lists and further records, in the form that <see cref="XmlSerializer"/>
/// gives them. That one first makes and compiles code for the types, which would be a tenth of a match's start.
/// </summary>
public static class RecordXml
{
    /// <summary>Writes a record as a document.</summary>
    public static void Write(XmlWriter writer, object record)
    {
        writer.WriteStartDocument();
        WriteElement(writer, record.GetType().Name, record);
        // Flushing pushes out buffered text but leaves the writer open; closing it stays with the
        // caller.
        writer.Flush();
    }

    /// <summary>Reads a record, or throws an <see cref="InvalidOperationException"/>.</summary>
    public static object Read(Type type, XmlReader reader)
    {
        try
        {
            XElement root = XElement.Load(reader);
            return root.Name.LocalName == type.Name
                ? ReadElement(type, root)
                : throw new FormatException($"<{root.Name.LocalName}> is no {type.Name}.");
        }
        catch (Exception error) when (
            error is XmlException or FormatException or OverflowException or ArgumentException)
        {
            // A wrong root, an unknown enum name and a number out of range all end here;
            // exceptions outside the filter pass unchanged.
            throw new InvalidOperationException(error.Message, error);
        }
    }

    private static void WriteElement(XmlWriter writer, string name, object value)
    {
        writer.WriteStartElement(name);
        switch (value)
        {
            // These come first because a string is also an IEnumerable and would be split into
            // characters, and a bool is not IFormattable. WriteValue gives XML's own forms, such
            // as "true", which ReadPlain expects.
            case string or bool or float or double:
                writer.WriteValue(value);
                break;
            // Takes integers and also enums, which are written by name, as Enum.Parse reads them.
            case IFormattable plain:
                writer.WriteString(plain.ToString(null, CultureInfo.InvariantCulture));
                break;
            case IEnumerable items:
                foreach (object item in items)
                {
                    // The element's name comes from the item's runtime type, so an item must not
                    // be null.
                    WriteElement(writer, NameOfItem(item.GetType()), item);
                }

                break;
            default:
                foreach (MemberInfo member in MembersOf(value.GetType()))
                {
                    // A null member leaves no element, while an empty list leaves an empty one;
                    // the reader keeps the two apart.
                    if ((member is FieldInfo field ? field.GetValue(value) : ((PropertyInfo)member).GetValue(value))
                        is { } part)
                    {
                        WriteElement(writer, NameOf(member), part);
                    }
                }

                break;
        }

        writer.WriteEndElement();
    }

    private static object ReadElement(Type type, XElement element)
    {
        // Must precede the next test: an enum type is not primitive and would otherwise be built
        // as a record.
        if (type.IsEnum)
        {
            return Enum.Parse(type, element.Value);
        }

        if (type == typeof(string) || type.IsPrimitive)
        {
            return ReadPlain(type, element.Value);
        }

        if (type.IsAssignableTo(typeof(IList)))
        {
            XElement[] elements = [.. element.Elements()];
            // An array knows its element type; a generic list answers null there and gives its
            // type argument instead.
            Type itemType = type.GetElementType() ?? type.GenericTypeArguments[0];
            Array items = Array.CreateInstance(itemType, elements.Length);
            for (int i = 0; i < elements.Length; i++)
            {
                items.SetValue(ReadElement(itemType, elements[i]), i);
            }

            // The array goes in as one constructor argument. For a List of int, two children 3 and
            // 5 become an int array, which the list then copies.
            return type.IsArray ? items : Activator.CreateInstance(type, items)!;
        }

        // Needs a parameterless constructor. Holding the record as object keeps a struct boxed, so
        // members set by reflection stay set.
        object record = Activator.CreateInstance(type)!;
        foreach (MemberInfo member in MembersOf(type))
        {
            // Looked up by name, so order is free and unknown elements are ignored; a missing one
            // keeps the constructor's value.
            if (element.Element(NameOf(member)) is not { } part)
            {
                continue;
            }

            if (member is FieldInfo field)
            {
                field.SetValue(record, ReadElement(field.FieldType, part));
            }
            else if (member is PropertyInfo property)
            {
                property.SetValue(record, ReadElement(property.PropertyType, part));
            }
        }

        return record;
    }

    /// <summary>
    /// Text that does not fit throws, for example "300" for a byte, and Read wraps that.
    /// </summary>
    private static object ReadPlain(Type type, string text) => Type.GetTypeCode(type) switch
    {
        TypeCode.Boolean => XmlConvert.ToBoolean(text),
        TypeCode.Single => XmlConvert.ToSingle(text),
        TypeCode.Double => XmlConvert.ToDouble(text),
        _ => Convert.ChangeType(text, type, CultureInfo.InvariantCulture),
    };

    /// <summary>
    /// The XmlIgnore test applies to fields and properties alike; a property also needs a public
    /// getter and setter.
    /// </summary>
    private static IEnumerable<MemberInfo> MembersOf(Type type)
        => type.GetMembers(BindingFlags.Public | BindingFlags.Instance)
            .Where(member => member is FieldInfo
                    or PropertyInfo { GetMethod.IsPublic: true, SetMethod.IsPublic: true }
                && !member.IsDefined(typeof(XmlIgnoreAttribute)));

    private static string NameOf(MemberInfo member)
        => member.GetCustomAttribute<XmlElementAttribute>()?.ElementName ?? member.Name;

    /// <summary>
    /// An enum reports the type code of its underlying integer, hence the guards: without them its
    /// items would be named "int". The reader accepts children of whatever name.
    /// </summary>
    private static string NameOfItem(Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.Int32 when !type.IsEnum => "int",
        TypeCode.UInt32 when !type.IsEnum => "unsignedInt",
        TypeCode.Single => "float",
        TypeCode.String => "string",
        _ => type.Name,
    };
}
