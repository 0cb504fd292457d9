using System.Security.Cryptography;
using System.Text;

namespace Sideline;

/// <summary>
/// Secrets that outlive the game, by name. Each lies encrypted in a file of its own, under a key that only the player's
/// own account on this machine can read. A secret that is damaged, or whose key is gone, counts as absent.
/// </summary>
/// <param name="folder">Where the key and the secrets lie.</param>
public sealed class ProtectedStore(string folder)
{
    private const int KeyLength = 32;
    private const int NonceLength = 12;
    private const int TagLength = 16;

    /// <summary>The store in the running engine's data folder.</summary>
    public static ProtectedStore Current => new(Path.Combine(Folders.Data, "protected"));

    private string KeyFile => Path.Combine(folder, "key");

    /// <summary>The secret of a name, or the empty text.</summary>
    public string Get(string name)
    {
        if (Read(KeyFile) is not { Length: KeyLength } key
            || Read(FileOf(name)) is not { Length: >= NonceLength + TagLength } file)
        {
            return "";
        }

        byte[] plain = new byte[file.Length - NonceLength - TagLength];
        try
        {
            using AesGcm cipher = new(key, TagLength);
            cipher.Decrypt(Nonce(file), Body(file), Tag(file), plain, Encoding.UTF8.GetBytes(name));
            return Encoding.UTF8.GetString(plain);
        }
        catch (CryptographicException)
        {
            return "";
        }
    }

    /// <summary>Keeps a secret. When the disk refuses, the player only has to type it again.</summary>
    public void Set(string name, string secret) => Change(() =>
    {
        byte[] plain = Encoding.UTF8.GetBytes(secret);
        byte[] file = new byte[NonceLength + TagLength + plain.Length];
        RandomNumberGenerator.Fill(Nonce(file));
        using AesGcm cipher = new(Read(KeyFile) is { Length: KeyLength } key ? key : MakeKey(), TagLength);
        cipher.Encrypt(Nonce(file), plain, Body(file), Tag(file), Encoding.UTF8.GetBytes(name));
        SafeFile.Write(FileOf(name), file);
    });

    /// <summary>Forgets a secret.</summary>
    public void Remove(string name)
    {
        if (File.Exists(FileOf(name)))
        {
            Change(() => File.Delete(FileOf(name)));
        }
    }

    private static Span<byte> Nonce(byte[] file) => file.AsSpan(0, NonceLength);

    private static Span<byte> Tag(byte[] file) => file.AsSpan(NonceLength, TagLength);

    private static Span<byte> Body(byte[] file) => file.AsSpan(NonceLength + TagLength);

    private static byte[]? Read(string file)
    {
        try
        {
            return File.Exists(file) ? File.ReadAllBytes(file) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static void Change(Action change)
    {
        try
        {
            change();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The protected store cannot be written: {error.Message}");
        }
    }

    private string FileOf(string name) => Path.Combine(folder, Uri.EscapeDataString(name) + ".secret");

    /// <summary>The file is born closed to others: there is no moment in which they could read it.</summary>
    private byte[] MakeKey()
    {
        FileStreamOptions options = new() { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        byte[] key = RandomNumberGenerator.GetBytes(KeyLength);
        Directory.CreateDirectory(folder);
        File.Delete(KeyFile);
        using FileStream stream = new(KeyFile, options);
        stream.Write(key);
        stream.Flush(flushToDisk: true);
        return key;
    }
}
