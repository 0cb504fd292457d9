using System.Security.Cryptography;
using System.Text;

namespace BackEnd;

/// <summary>
/// The key with which this back end vouches for scripts and patches: ECDSA on P-256, made at its first start.
/// </summary>
public sealed class SigningKey : IDisposable
{
    private readonly ECDsa _key = ECDsa.Create(ECCurve.NamedCurves.nistP256);

    /// <summary>
    /// Reads the private key from a PEM file, which is created for its owner's eyes only if there is none.
    /// </summary>
    /// <exception cref="InvalidDataException">The file holds no key.</exception>
    public SigningKey(string path)
    {
        if (!File.Exists(path))
        {
            Write(path);
        }

        try
        {
            _key.ImportFromPem(File.ReadAllText(path));
        }
        catch (Exception error) when (error is ArgumentException or CryptographicException)
        {
            throw new InvalidDataException($"\"{path}\" holds no signing key.", error);
        }

        PublicKey = Convert.ToBase64String(_key.ExportSubjectPublicKeyInfo());
    }

    /// <summary>The public half, as base64 of its SubjectPublicKeyInfo.</summary>
    public string PublicKey { get; }

    /// <summary>The signature over a text's UTF-8 with SHA-256, as base64 of its two numbers.</summary>
    public string Sign(string text)
        => Convert.ToBase64String(_key.SignData(Encoding.UTF8.GetBytes(text), HashAlgorithmName.SHA256));

    public void Dispose() => _key.Dispose();

    private void Write(string path)
    {
        string draft = $"{path}.{Guid.NewGuid():N}";
        FileStreamOptions options = new() { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        using (FileStream file = new(draft, options))
        {
            file.Write(Encoding.ASCII.GetBytes(_key.ExportPkcs8PrivateKeyPem()));
            file.Flush(flushToDisk: true);
        }

        File.Move(draft, path);
    }
}
