using System.ComponentModel;
using Zanra.Network;

namespace Zanra;

/// <summary>
/// A record that travels between the players of a match and its authority. A record's own file is its field table: the
/// properties, their copies and their wire form (Protocol Buffers) are generated from it.
/// </summary>
public abstract partial class Message : INotifyPropertyChanged, IExtensible
{
    private ExtensionStore? extensionObject;

    /// <summary>Raised by every setter, whether or not the value changed.</summary>
    public event PropertyChangedEventHandler? PropertyChanged;

    /// <summary>The packet ID of a record type. Fails for a type that only travels inside other records.</summary>
    public static PacketID ToID(Type type) => MessengerManager.GetPacketID(type);

    public virtual ExtensionStore? GetExtensionObject(bool createIfMissing)
    {
        if (createIfMissing)
        {
            extensionObject ??= new ExtensionStore();
        }

        return extensionObject;
    }

    public virtual void OnPropertyChanged(string propertyName) =>
        PropertyChanged?.Invoke(this, new PropertyChangedEventArgs(propertyName));

    /// <summary>Appends the record's encoding.</summary>
    public abstract void Write(WireWriter writer);

    /// <summary>Takes the record's fields up to the end of what the reader has been given.</summary>
    public abstract void Read(ref WireReader reader);

    protected void WriteUnknown(WireWriter writer)
    {
        if (extensionObject != null)
        {
            writer.WriteRaw(extensionObject.Bytes);
        }
    }

    protected void ReadUnknown(ref WireReader reader, uint key)
    {
        ReadOnlySpan<byte> field = reader.SkipField(key);
        if (!reader.HasFailed && !reader.DropsUnknown)
        {
            GetExtensionObject(true)!.Append(field);
        }
    }
}
