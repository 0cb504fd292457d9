using System.Text;
using Sideline;
using Zanra;

/// <summary>
/// Reads what the typed log is to hold from two small files that a developer edits, hands it the errors of the engine's
/// log, and shows the last of them on a panel.
/// </summary>
public sealed class TypeDebugManager : Component
{
    private const string PanelPath = "Assets/Game/Developer/Errors.template";
    private const string LevelFile = "TypeDebugSetting";
    private const string SwitchFile = "IsTypeDebug";
    private const string ErrorFile = "error.log";

    private static TypeDebugManager? s_instance;

    private readonly StringBuilder debugError = new();
    private readonly Dictionary<string, string> keyValues = [];
    private Sideline.Engine _engine = null!;
    private ErrorPanel? _panel;
    private string typeDebugLog = "";
    private bool openGUI = true;

    /// <summary>The one manager, made when there is none.</summary>
    public static TypeDebugManager instance
        => s_instance.OrNull() ?? new SceneObject("_" + nameof(TypeDebugManager)).Add<TypeDebugManager>();

    /// <summary>Reads the two files, and writes those that are missing. What was let through before still is.</summary>
    public void LogSetting()
    {
        if (!LoadFile(LevelFile))
        {
            SetFileLine("log", nameof(TypeDebug.LogType.All));
            SaveFile(LevelFile);
        }
        else if (GetFile("log") is { } names)
        {
            Array.ForEach(names.Split(';'), LetThrough);
        }
        else
        {
            SetFileLine("log", nameof(TypeDebug.LogType.None));
            SaveFile(LevelFile);
        }

        if (!LoadFile(SwitchFile) || GetFile("IsOn") is null)
        {
            SetFileLine("IsOn", "Off");
            SaveFile(SwitchFile);
        }

        Define.OUT_TYPE_DEBUG = GetFile("IsOn") == "On";
    }

    /// <summary>Reads the pair that a file ends with. One without a value makes the whole file unreadable.</summary>
    public bool LoadFile(string szName)
    {
        string path = PathOf(szName + ".txt");
        keyValues.Clear();
        if (!File.Exists(path) || File.ReadLines(path).FirstOrDefault() is null or "")
        {
            return false;
        }

        foreach (string line in File.ReadLines(path).TakeWhile(line => line.Length > 0))
        {
            int sign = line.IndexOf('=');
            if (sign > 0 && line.EndsWith('='))
            {
                return false;
            }

            if (sign > 0)
            {
                SetFileLine(line[..sign], line[(sign + 1)..]);
            }
        }

        return true;
    }

    public string? GetFile(string key) => keyValues.GetValueOrDefault(key);

    /// <summary>Takes a pair in place of the last one.</summary>
    public void SetFileLine(string key, string? val)
    {
        if (!string.IsNullOrEmpty(val))
        {
            keyValues.Clear();
            keyValues.Add(key, val);
        }
    }

    public void SaveFile(string szName)
        => File.WriteAllLines(PathOf(szName + ".txt"), keyValues.Select(pair => $"{pair.Key}={pair.Value}"));

    /// <summary>Takes up an error of the engine's log.</summary>
    public void HandleException(string condition, string stackTrace, LogLevel type)
    {
        typeDebugLog = $"{condition}\n{stackTrace}";
        string text = $"(type : {type}) : {typeDebugLog}";
        TypeDebug.err(TypeDebug.LogType.Exception, text);
        debugError.Append(text);
        openGUI = true;
        ShowPanel();
    }

    /// <summary>Opens the panel's text, or closes it.</summary>
    public void Switch()
    {
        openGUI = !openGUI;
        ShowPanel();
    }

    /// <summary>Writes all errors of this run into a file.</summary>
    public void Save()
    {
        File.WriteAllText(PathOf(ErrorFile), debugError.ToString());
        CommonFunc.ShowFloatEffect("save errorlog success.");
    }

    protected override void OnCreated()
    {
        if (!Define.IN_TYPE_DEBUG)
        {
            return;
        }

        if (s_instance != null)
        {
            Object.Destroy();
            return;
        }

        s_instance = this;
        Object.Persist();
        _panel = AssetBundleLoader.LoadPrefab(PanelPath)?.Copy<ErrorPanel>(Object);
    }

    protected override void OnEnabled()
    {
        if (Define.IN_TYPE_DEBUG)
        {
            _engine = Sideline.Engine.Current;
            Log.Written += Hear;
            LogSetting();
        }
    }

    protected override void OnDisabled() => Log.Written -= Hear;

    protected override void OnDestroyed() => TypeDebug.Close();

    private static string PathOf(string file) => Path.Combine(Folders.Cache, file);

    /// <summary>Only exact names count. Two of them take the place of all that was let through before.</summary>
    private static void LetThrough(string name)
    {
        if (Array.IndexOf(Enum.GetNames<TypeDebug.LogType>(), name) >= 0)
        {
            TypeDebug.LogType type = Enum.Parse<TypeDebug.LogType>(name);
            TypeDebug.lType = type is TypeDebug.LogType.All or TypeDebug.LogType.Exception
                ? type
                : TypeDebug.lType | type;
        }
    }

    /// <summary>Any thread may write to the engine's log.</summary>
    private void Hear(LogLevel level, string text)
    {
        if (level >= LogLevel.Error)
        {
            string stack = Environment.StackTrace;
            _engine.Post(() => HandleException(text, stack, level));
        }
    }

    private void ShowPanel() => _panel.OrNull()?.Show(openGUI ? typeDebugLog : "");
}
