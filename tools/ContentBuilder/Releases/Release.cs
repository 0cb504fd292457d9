using System.Security.Cryptography;
using Zanra.Engine;

namespace Sideline.ContentBuilder;

/// <summary>The built bundles as the patcher sees them: shipped with their list, or published as a patch.</summary>
public static class Release
{
    /// <summary>Adds to freshly built bundles the build's configuration and the list of all files.</summary>
    public static void Complete(string contentFolder, string bundleFolder)
    {
        byte[] config = File.ReadAllBytes(Path.Combine(contentFolder, PatchMgr.BuildConfigName));
        WriteIfChanged(Path.Combine(bundleFolder, PatchMgr.BuildConfigName), config);
        WriteIfChanged(Path.Combine(bundleFolder, PatchMgr.ListBundle), ListOf(bundleFolder).ToBundle());
    }

    /// <summary>
    /// Has a server offer the built bundles as a version, signed with its key. Returns where they lie.
    /// </summary>
    /// <param name="bundleFolder">What a content build has left.</param>
    /// <param name="version">A number above the build's own.</param>
    /// <param name="serverFolder">The server's own folder, with its key.</param>
    public static string Publish(string bundleFolder, string version, string serverFolder)
    {
        if (!int.TryParse(version, out int number) || number <= PatchMgr.Inst.EngineVersion)
        {
            throw new FormatException(
                $"A patch needs a version above {PatchMgr.Inst.EngineVersion}, not \"{version}\".");
        }

        string published = Path.Combine(serverFolder, "patches", $"{number}");
        if (Directory.Exists(published))
        {
            throw new IOException(
                $"Version {number} is published already, and players may have it: take a higher one.");
        }

        using ECDsa key = KeyOf(serverFolder);
        byte[] manifest = File.ReadAllBytes(Path.Combine(bundleFolder, Manifest.FileName));
        CResourceCheckSumData list = ListOf(bundleFolder);
        list.version = number;
        list.manifest = CheckSumData.Of(PatchMgr.ManifestName, manifest);
        list.sign = Convert.ToBase64String(key.SignData(list.SignedBytes(), HashAlgorithmName.SHA256));

        // The server announces a version as soon as it sees its folder, so that appears whole.
        string draft = Path.Combine(serverFolder, "patches", $"draft-{Guid.NewGuid():N}");
        void Put(string name, byte[] bytes)
            => SafeFile.Write(Path.Combine(draft, PatchMgr.Inst.GetPlatform(), name), bytes, survivesPowerCut: false);
        list.GlobalData.ForEach(
            file => Put(file.filename, File.ReadAllBytes(Path.Combine(bundleFolder, file.filename))));
        Put(PatchMgr.ManifestName, manifest);
        Put(PatchMgr.ListBundle, list.ToBundle());
        Directory.Move(draft, published);
        return published;
    }

    private static CResourceCheckSumData ListOf(string folder) => new()
    {
        GlobalData =
        [
            .. Manifest.Open(Path.Combine(folder, Manifest.FileName)).Bundles.Select(bundle => new CheckSumData(
                bundle.Name, checked((int)new FileInfo(Path.Combine(folder, bundle.Name)).Length), bundle.Hash)),
            CheckSumData.Of(
                PatchMgr.BuildConfigName, File.ReadAllBytes(Path.Combine(folder, PatchMgr.BuildConfigName))),
        ],
    };

    private static ECDsa KeyOf(string serverFolder)
    {
        string file = Path.Combine(serverFolder, "signing-key.pem");
        ECDsa key = ECDsa.Create();
        try
        {
            key.ImportFromPem(File.ReadAllText(file));
            return key;
        }
        catch (Exception error) when (error is IOException or ArgumentException or CryptographicException)
        {
            key.Dispose();
            throw new IOException(
                $"\"{file}\" holds no key. A server makes one in its folder when it first runs.", error);
        }
    }

    private static void WriteIfChanged(string file, byte[] bytes)
    {
        if (!File.Exists(file) || !File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes))
        {
            SafeFile.Write(file, bytes, survivesPowerCut: false);
        }
    }
}
