using System.Security.Cryptography;
using Sideline;

namespace Quorra;

/// <summary>What the framework and the scripts need of files, time and each other.</summary>
public static class Util
{
    private const string CopyEnding = "(Clone)";

    /// <summary>Where updates are kept.</summary>
    public static string DataPath => Path.Combine(Folders.Data, AppConst.AppName.ToLowerInvariant()) + "/";

    /// <summary>Where the shipped files lie.</summary>
    public static string AppContentPath() => Folders.Content + "/";

    /// <summary>The MD5 digest of a file in hexadecimal digits; whatever goes wrong is an error that says so.</summary>
    public static string md5file(string file)
    {
        try
        {
            using FileStream stream = File.OpenRead(file);
            return Convert.ToHexStringLower(MD5.HashData(stream));
        }
        catch (Exception error)
        {
            throw new IOException("md5file() fail, error:" + error.Message, error);
        }
    }

    /// <summary>Calls a function of a script module and returns its results; none without scripts.</summary>
    public static object?[]? CallMethod(string module, string func, params object?[] args)
    {
        if (module.EndsWith(CopyEnding, StringComparison.Ordinal))
        {
            module = module[..module.LastIndexOf('(')];
        }

        return AppFacade.Instance.GetManager<LuaScriptMgr>(ManagerName.Lua)?.CallLuaFunction($"{module}.{func}", args);
    }

    /// <summary>Has the program and the scripts collect what they no longer need.</summary>
    public static void ClearMemory()
    {
        GC.Collect();
        AppFacade.Instance.GetManager<LuaScriptMgr>(ManagerName.Lua)?.LuaGC();
    }

    /// <summary>Seconds since 1970.</summary>
    public static long NowUniversalTimeTicks() => TimeManager.GetCurUTCSeconds();

    /// <summary>Whether the client can run here.</summary>
    public static bool CheckEnvironment() => true;
}
