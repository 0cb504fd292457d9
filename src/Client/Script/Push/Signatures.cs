using System.Security.Cryptography;
using Zanra.Engine;

/// <summary>
/// Tells what the back end has signed, with ECDSA P-256 and SHA-256, from what anybody else has written.
/// </summary>
public static class Signatures
{
    /// <summary>The setting of the build's configuration that holds the public key, in base64.</summary>
    public const string KeySetting = "script_public_key";

    /// <summary>Whether a signature in base64 fits some bytes. Without a key nothing does.</summary>
    public static bool IsOfBackEnd(ReadOnlySpan<byte> data, string? signature)
    {
        try
        {
            using ECDsa key = ECDsa.Create();
            key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(PatchMgr.Inst.GetBuildConfig(KeySetting)), out _);
            return key.VerifyData(data, Convert.FromBase64String(signature ?? ""), HashAlgorithmName.SHA256);
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return false;
        }
    }
}
