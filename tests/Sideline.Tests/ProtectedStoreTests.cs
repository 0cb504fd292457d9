using System.Text;

namespace Sideline.Tests;

public sealed class ProtectedStoreTests : IDisposable
{
    private const string Secret = "open sesame 芝麻";

    private readonly Folder _folder = new();

    public ProtectedStoreTests() => Store.Set("pass/word", Secret);

    private ProtectedStore Store => new(_folder.At("store"));

    [Fact]
    public void A_secret_comes_back_and_lies_nowhere_in_the_clear()
    {
        Assert.Equal((Secret, ""), (Store.Get("pass/word"), Store.Get("other")));
        Assert.All(
            Directory.GetFiles(_folder.At("store")),
            file => Assert.DoesNotContain("sesame", Encoding.UTF8.GetString(File.ReadAllBytes(file))));
        if (!OperatingSystem.IsWindows())
        {
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(_folder.At("store/key")));
        }

        Store.Remove("pass/word");
        Assert.Equal("", Store.Get("pass/word"));
    }

    [Theory]
    [InlineData("key")]
    [InlineData("*.secret")]
    public void After_damage_the_secret_is_absent_and_a_new_one_is_kept(string pattern)
    {
        string file = Directory.GetFiles(_folder.At("store"), pattern).Single();
        byte[] good = File.ReadAllBytes(file);
        for (int i = 0; i < good.Length; i++)
        {
            byte[] damaged = [.. good];
            damaged[i] ^= 1;
            File.WriteAllBytes(file, i % 2 == 0 ? damaged : good[..i]);
            Assert.Equal("", Store.Get("pass/word"));
        }

        Store.Set("pass/word", "new");
        Assert.Equal("new", Store.Get("pass/word"));
    }

    public void Dispose() => _folder.Dispose();
}
