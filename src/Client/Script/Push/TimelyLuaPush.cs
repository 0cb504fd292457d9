using System.Text;
using Newtonsoft.Json;

/// <summary>
/// Scripts by which the back end mends a running client: a list at every login, and pushes. Only those run that carry
/// the back end's signature.
/// </summary>
public sealed class TimelyLuaPush
{
    /// <summary>The entries of every login's list so far.</summary>
    public readonly List<KoLuaScript> luaList = [];

    public static TimelyLuaPush instance { get; } = new();

    /// <summary>Runs the entries of a push, and forgets them. Nothing runs of a text that cannot be read.</summary>
    public static void RunPushed(string text)
    {
        using JsonTextReader reader = JsonUtil.Open(text);
        List<KoLuaScript> pushed = [];
        ReadEntries(reader, pushed);
        pushed.ForEach(Run);
    }

    /// <summary>Keeps the entries of a login's list.</summary>
    public void GetServerLuaScripts(string text)
    {
        using JsonTextReader reader = JsonUtil.Open(text);
        while (reader.Read() && !JsonUtil.IsObjectEndToken(reader))
        {
            if (reader is { TokenType: JsonToken.PropertyName, Value: "lua_list" })
            {
                ReadEntries(reader, luaList);
            }
        }
    }

    /// <summary>
    /// Runs all that was kept, also what earlier logins brought. The first error ends it, and that script is forgotten with
    /// those after it: the next login brings them anew, and perhaps mended.
    /// </summary>
    public void LoadLua()
    {
        foreach (KoLuaScript entry in luaList)
        {
            try
            {
                Run(entry);
            }
            catch (LuaScriptException error)
            {
                int failed = luaList.IndexOf(entry);
                luaList.RemoveRange(failed, luaList.Count - failed);
                throw new LuaScriptException($"{entry.name}: {error.Message}");
            }
        }
    }

    /// <summary>Nothing: the scripts that would undo the kept ones are never run.</summary>
    public void LoadLuaDestructor()
    {
    }

    /// <summary>Nothing: there is no trial when a server is picked.</summary>
    public void TestLua()
    {
    }

    private static void ReadEntries(JsonReader reader, List<KoLuaScript> into)
    {
        KoLuaScript entry = new();
        while (reader.Read() && !JsonUtil.IsArrayEndToken(reader))
        {
            if (JsonUtil.IsObjectStartToken(reader))
            {
                entry = new KoLuaScript();
            }
            else if (JsonUtil.IsObjectEndToken(reader))
            {
                into.Add(entry);

                // The end of an object around the entry must not add it a second time.
                entry = new KoLuaScript();
            }
            else if (JsonUtil.IsPropertyToken(reader))
            {
                entry.Take(reader);
            }
        }

        // The reader takes a text that just stops for a whole one.
        if (!JsonUtil.IsArrayEndToken(reader) && reader.Depth > 0)
        {
            throw new JsonReaderException("The list of scripts is cut off.");
        }
    }

    private static void Run(KoLuaScript entry)
    {
        if (entry.luascript.Length > 0 && Signatures.IsOfBackEnd(Encoding.UTF8.GetBytes(entry.luascript), entry.sign))
        {
            LuaScriptMgr.Instance?.DoString(entry.luascript);
        }
    }

    /// <summary>One script of the back end.</summary>
    public sealed class KoLuaScript
    {
        public int id;
        public string name = "";
        public string luascript = "";

        /// <summary>The script that would undo it.</summary>
        public string luadestructor = "";
        public string? sign;

        /// <summary>Takes the member whose name the reader stands on.</summary>
        internal void Take(JsonReader reader)
        {
            switch (reader.Value)
            {
                case "id":
                    id = JsonUtil.GetValueInt(reader);
                    break;
                case "name":
                    name = JsonUtil.GetValue(reader);
                    break;
                case "lua":
                    luascript = JsonUtil.GetValue(reader);
                    break;
                case "dlus":
                    luadestructor = JsonUtil.GetValue(reader);
                    break;
                case "sign":
                    sign = reader.ReadAsString();
                    break;
            }
        }
    }
}
