using System.Formats.Nrbf;
using Record = System.Formats.Nrbf.SerializationRecordType;

/// <summary>
/// Writes objects in the .NET Remoting binary format [MS-NRBF], which the framework can only read
/// (<see cref="NrbfDecoder"/>).
/// </summary>
public sealed class NrbfWriter
{
    private const int RootId = 1;

    private static readonly Dictionary<Type, byte> s_primitives = new()
    {
        [typeof(bool)] = 1,
        [typeof(byte)] = 2,
        [typeof(double)] = 6,
        [typeof(short)] = 7,
        [typeof(int)] = 8,
        [typeof(long)] = 9,
        [typeof(float)] = 11,
        [typeof(DateTime)] = 13,
        [typeof(ushort)] = 14,
        [typeof(uint)] = 15,
        [typeof(ulong)] = 16,
    };

    private readonly BinaryWriter _out;
    private readonly Dictionary<object, int> _ids = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<string, int> _libraries = [];
    private readonly Dictionary<NrbfType, int> _firstOfClass = [];

    // What is referred to is written after its holder, so a long chain of objects needs no deep stack.
    private readonly Queue<object> _unwritten = [];
    private int _lastId;

    private NrbfWriter(BinaryWriter output)
    {
        _out = output;
    }

    private enum Kind : byte
    {
        Primitive = 0,
        String = 1,
        SystemClass = 3,
        Class = 4,
        PrimitiveArray = 7,
    }

    /// <summary>The whole stream of an object and all that it refers to.</summary>
    public static byte[] Write(NrbfObject root)
    {
        using MemoryStream stream = new();
        NrbfWriter writer = new(new BinaryWriter(stream));
        writer.Begin(Record.SerializedStreamHeader, RootId, -1, 1, 0);
        writer.IdOf(root);
        while (writer._unwritten.TryDequeue(out object? next))
        {
            writer.WriteWhole(next, writer._ids[next]);
        }

        writer.Begin(Record.MessageEnd);
        return stream.ToArray();
    }

    private static Kind KindOf(object declared) => declared switch
    {
        NrbfType named => named.Library is null ? Kind.SystemClass : Kind.Class,
        Type { IsArray: true } => Kind.PrimitiveArray,
        _ => declared.Equals(typeof(string)) ? Kind.String : Kind.Primitive,
    };

    private static byte CodeOf(Type type) => s_primitives.TryGetValue(type.GetElementType() ?? type, out byte code)
        ? code
        : throw new NotSupportedException($"A {type.Name} cannot be written as a plain value.");

    private void Begin(Record record, params ReadOnlySpan<int> numbers)
    {
        _out.Write((byte)record);
        foreach (int number in numbers)
        {
            _out.Write(number);
        }
    }

    private int IdOf(object shared)
    {
        if (_ids.TryAdd(shared, _lastId + 1))
        {
            _lastId++;
            _unwritten.Enqueue(shared);
        }

        return _ids[shared];
    }

    private void Introduce(object declared)
    {
        if (declared is NrbfType { Library: { } library } && _libraries.TryAdd(library, _lastId + 1))
        {
            Begin(Record.BinaryLibrary, ++_lastId);
            _out.Write(library);
        }
    }

    private void WriteWhole(object shared, int id)
    {
        switch (shared)
        {
            case NrbfObject record:
                WriteObject(record, id);
                break;
            case NrbfArray array:
                Introduce(array.ItemType);
                Begin(Record.BinaryArray, id);
                _out.Write((byte)0); // One dimension that counts from 0.
                _out.Write(1);
                _out.Write(array.Items.Count);
                _out.Write((byte)KindOf(array.ItemType));
                WriteDetail(array.ItemType);
                foreach (NrbfObject? item in array.Items)
                {
                    WriteValue(item);
                }

                break;
            case Array plain:
                Begin(Record.ArraySinglePrimitive, id, plain.Length);
                _out.Write(CodeOf(plain.GetType()));
                foreach (object item in plain)
                {
                    WriteValue(item);
                }

                break;
        }
    }

    private void WriteObject(NrbfObject record, int id)
    {
        if (_firstOfClass.TryAdd(record.Type, id))
        {
            Introduce(record.Type);
            record.Members.ForEach(member => Introduce(member.Declared));
            Begin(
                record.Type.Library is null ? Record.SystemClassWithMembersAndTypes : Record.ClassWithMembersAndTypes,
                id);
            _out.Write(record.Type.Name);
            _out.Write(record.Members.Count);
            record.Members.ForEach(member => _out.Write(member.Name));
            record.Members.ForEach(member => _out.Write((byte)KindOf(member.Declared)));
            record.Members.ForEach(member => WriteDetail(member.Declared));
            WriteLibraryOf(record.Type);
        }
        else
        {
            Begin(Record.ClassWithId, id, _firstOfClass[record.Type]);
        }

        record.Members.ForEach(member => WriteValue(member.Value));
    }

    private void WriteDetail(object declared)
    {
        if (declared is NrbfType named)
        {
            _out.Write(named.Name);
            WriteLibraryOf(named);
        }
        else if (KindOf(declared) != Kind.String)
        {
            _out.Write(CodeOf((Type)declared));
        }
    }

    private void WriteLibraryOf(NrbfType type)
    {
        if (type.Library is not null)
        {
            _out.Write(_libraries[type.Library]);
        }
    }

    private void WriteValue(object? value)
    {
        switch (value)
        {
            case null:
                Begin(Record.ObjectNull);
                break;
            case string text:
                Begin(Record.BinaryObjectString, ++_lastId);
                _out.Write(text);
                break;
            case NrbfObject { Type.IsValue: true } inPlace:
                WriteObject(inPlace, ++_lastId);
                break;
            case NrbfObject or NrbfArray or Array:
                Begin(Record.MemberReference, IdOf(value));
                break;
            default:
                _out.Write(BytesOf(value));
                break;
        }

        static byte[] BytesOf(object plain) => plain switch
        {
            bool flag => BitConverter.GetBytes(flag),
            byte number => [number],
            short number => BitConverter.GetBytes(number),
            ushort number => BitConverter.GetBytes(number),
            int number => BitConverter.GetBytes(number),
            uint number => BitConverter.GetBytes(number),
            long number => BitConverter.GetBytes(number),
            ulong number => BitConverter.GetBytes(number),
            float number => BitConverter.GetBytes(number),
            double number => BitConverter.GetBytes(number),
            _ => BitConverter.GetBytes(((DateTime)plain).ToBinary()),
        };
    }
}
