namespace Zanra;

/// <summary>Keeps the fields that a newer peer sent and this version does not know.</summary>
public interface IExtensible
{
    /// <summary>The store of unknown fields; null when there is none and none was asked for.</summary>
    ExtensionStore? GetExtensionObject(bool createIfMissing);
}
