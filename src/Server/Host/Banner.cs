namespace BackEnd;

/// <summary>What the host has to say in the lobby's banner: each line of "banner.txt" runs through it once.</summary>
internal sealed class Banner(World world)
{
    private readonly HostFile _file = new(world, "banner.txt");

    /// <summary>The client asks every 15 seconds, and says by its "tag" which text it has shown.</summary>
    [Request]
    public static object GetNotice(Call call)
    {
        string[] lines = call.World.Banner._file.Lines;
        int tag = TagOf(string.Join('\n', lines));
        return new { tag, notices = call.FindNumber("tag") == tag ? [] : lines };
    }

    public void Follow() => _file.Follow();

    /// <summary>The same text has the same tag after a restart, too.</summary>
    internal static int TagOf(string text)
        => text.Aggregate(1, (tag, sign) => unchecked((tag * 31) + sign)) & int.MaxValue;
}
