using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>Something to share, as the maker's account service takes it.</summary>
public sealed class ShareInfo
{
    public const string SCOPE_TOUSER = "SCOPE_TOUSER";
    public const string SCOPE_MULTIUSER = "SCOPE_MULTIUSER";
    public const string SCOPE_CIRCLE = "SCOPE_CIRCLE";
    public const string TYPE_INVITE = "TYPE_INVITE";
    public const string TYPE_IMAGE = "TYPE_IMAGE";
    public const string TYPE_LINK = "TYPE_LINK";
    public const string TYPE_VIDEO = "TYPE_VIDEO";
    public const string TYPE_TEXT = "TYPE_TEXT";
    public const int PLATFORM_TWITTER = (int)ShareKit.Platform.Twitter;
    public const int PLATFORM_LINE = (int)ShareKit.Platform.Line;

    public string? shareScope;
    public string? shareType;
    public string? toUser;
    public string? title;
    public string? desc;
    public string? image;
    public string? text;
    public string? link;
    public List<string> toUserList = [];
    public string? e3dshareThumb;
    public string? e3dShareBitmap;
    public int shareChannel;
    public string? shareCommunity;
    public string? localImage;

    /// <summary>The members that the service reads on the system which the device layer stands for.</summary>
    public JObject ToJsonData() => JObject.FromObject(new
    {
        toUser,
        title,
        desc,
        image,
        text,
        link,
        toUserList = JsonConvert.SerializeObject(toUserList),
        e3dshareThumb,
        e3dShareBitmap,
        scope = shareScope,
        type = shareType,
        shareChannel,
    });
}
