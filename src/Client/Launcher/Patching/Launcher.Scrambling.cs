namespace Zanra.Engine;

/// <content>Keeps scripts from being read at a glance. It is no protection: the key ships with the game.</content>
public sealed partial class Launcher
{
    private static ReadOnlySpan<byte> keyStr => "crossoverdriven.303"u8;

    private static ReadOnlySpan<byte> headStr => "Q7Z.@LUAHEAD"u8;

    /// <summary>Scrambles bytes in place.</summary>
    public byte[] Encrypt(byte[] data)
    {
        Roll(data, data.Length, isPlain: true);
        return data;
    }

    /// <summary>Unscrambles bytes in place.</summary>
    public byte[] Decrypt(byte[] data)
    {
        Roll(data, data.Length, isPlain: false);
        return data;
    }

    /// <summary>A script as its bundle holds it: a mark, and the scrambled code.</summary>
    public byte[] LuaEncrypt(ReadOnlySpan<byte> code)
    {
        byte[] file = [.. headStr, .. code];
        Roll(file.AsSpan(headStr.Length), file.Length, isPlain: true);
        return file;
    }

    /// <summary>
    /// The code of a script out of its bundle. One without the mark is plain, and is returned as it is.
    /// </summary>
    public byte[] LuaDecrypt(byte[] codeByte)
    {
        if (!codeByte.AsSpan().StartsWith(headStr))
        {
            return codeByte;
        }

        byte[] code = codeByte[headStr.Length..];
        Roll(code, codeByte.Length, isPlain: false);
        return code;
    }

    private static void Roll(Span<byte> data, int fileLength, bool isPlain)
    {
        byte state = keyStr[fileLength % keyStr.Length];
        foreach (ref byte one in data)
        {
            byte before = one;
            one ^= state;
            state += isPlain ? before : one;
        }
    }
}
