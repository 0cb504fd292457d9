using System.Buffers.Binary;
using System.Collections;
using System.Reflection;

namespace Config;

/// <summary>
/// The form of the record files, for the game that reads them and the content build that writes them: a count, then
/// the records, field after field without any frame. A record's constructor is the only place that says its layout.
/// </summary>
public static class RecordFile
{
    public const string Folder = "assets/zanrashare/configs/binary/";
    public const string Ending = ".bytes";

    private const uint ScrambleWord = 0x5A3C96E1;

    /// <summary>The file of a table, scrambled.</summary>
    public static byte[] Write<T>(IEnumerable<T> rows)
    {
        using MemoryStream file = new();
        using BinaryWriter writer = new(file);
        Write(rows.ToList(), writer);
        return Scramble(file.ToArray());
    }

    /// <summary>
    /// Scrambles whole words in place, or unscrambles them: it is the same step. Bytes left over stay.
    /// </summary>
    public static byte[] Scramble(byte[] bytes)
    {
        for (Span<byte> rest = bytes; rest.Length >= sizeof(uint); rest = rest[sizeof(uint)..])
        {
            BinaryPrimitives.WriteUInt32LittleEndian(
                rest, BinaryPrimitives.ReadUInt32LittleEndian(rest) ^ ScrambleWord);
        }

        return bytes;
    }

    internal static object Read(Type type, BinaryReader reader) => Type.GetTypeCode(type) switch
    {
        TypeCode.Int32 when type.IsEnum => Enum.ToObject(type, reader.ReadInt32()),
        TypeCode.Int32 => reader.ReadInt32(),
        TypeCode.Single => reader.ReadSingle(),
        TypeCode.Boolean => reader.ReadBoolean(),
        TypeCode.String => reader.ReadString(),
        _ when type.IsGenericType => ReadList(type.GenericTypeArguments[0], reader),
        _ => LayoutOf(type).Invoke(
            [.. LayoutOf(type).GetParameters().Select(field => Read(field.ParameterType, reader))]),
    };

    private static ConstructorInfo LayoutOf(Type record) => record.GetConstructors().Single();

    private static Array ReadList(Type itemType, BinaryReader reader)
    {
        Array items = Array.CreateInstance(itemType, reader.ReadUInt16());
        for (int i = 0; i < items.Length; i++)
        {
            items.SetValue(Read(itemType, reader), i);
        }

        return items;
    }

    private static void Write(object? value, BinaryWriter writer)
    {
        switch (value)
        {
            case null:
                throw new ArgumentNullException(nameof(value), "No field of a record may be absent.");
            case int or Enum:
                writer.Write(Convert.ToInt32(value));
                break;
            case float number:
                writer.Write(number);
                break;
            case bool flag:
                writer.Write(flag);
                break;
            case string text:
                writer.Write(text);
                break;
            case IEnumerable list:
                List<object?> items = [.. list.Cast<object?>()];
                writer.Write(checked((ushort)items.Count));
                items.ForEach(item => Write(item, writer));
                break;
            default:
                foreach (ParameterInfo field in LayoutOf(value.GetType()).GetParameters())
                {
                    Write(value.GetType().GetProperty(field.Name ?? "")?.GetValue(value), writer);
                }

                break;
        }
    }
}
