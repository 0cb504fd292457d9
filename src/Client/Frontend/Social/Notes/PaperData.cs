using Newtonsoft.Json.Linq;

/// <summary>A note from a friend.</summary>
public sealed class PaperData
{
    public int id;

    /// <summary>Who has sent it.</summary>
    public int uid;
    public string name = "";
    public int iconID;
    public string title = "";
    public string content = "";

    /// <summary>1 once it was opened.</summary>
    public int ifread;

    public static PaperData Read(JToken entry) => new()
    {
        id = entry.Int("index"),
        uid = entry.Int("uid"),
        name = entry.Text("name"),
        iconID = entry.Int("iconid"),
        title = entry.Text("title"),
        content = entry.Text("msg"),
        ifread = entry.Int("read"),
    };
}
