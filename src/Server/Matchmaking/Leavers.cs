namespace BackEnd;

/// <summary>
/// Who leaves one confirmed match after the other wastes the others' time, and the server's few places. Use it only within
/// <see cref="World.Act{T}"/>.
/// </summary>
internal sealed class Leavers(World world)
{
    private const int TooMany = 3;

    private static readonly TimeSpan s_memory = TimeSpan.FromMinutes(10);
    private static readonly TimeSpan s_wait = TimeSpan.FromMinutes(1);

    /// <summary>When each account has left others behind. It may log in anew meanwhile.</summary>
    private readonly Dictionary<int, List<TimeSpan>> _times = [];

    public void Count(int uid)
    {
        List<TimeSpan> times = _times[uid] = [.. LatelyOf(uid), world.Uptime];
        world.After(s_memory, () =>
        {
            if (TimesOf(uid) == times)
            {
                _times.Remove(uid);
            }
        });
    }

    /// <summary>For how many more seconds an account cannot begin a match with others.</summary>
    public int SecondsToWait(int uid) => TimesOf(uid) is { Count: >= TooMany } times
        ? Math.Max(0, (int)Math.Ceiling((times[^1] + s_wait - world.Uptime).TotalSeconds))
        : 0;

    /// <summary>How long it would have to wait if it left others behind now.</summary>
    public int SecondsAfterNext(int uid) => LatelyOf(uid).Count() + 1 >= TooMany ? (int)s_wait.TotalSeconds : 0;

    private IEnumerable<TimeSpan> LatelyOf(int uid) => TimesOf(uid).Where(time => world.Uptime - time < s_memory);

    private List<TimeSpan> TimesOf(int uid) => _times.GetValueOrDefault(uid) ?? [];
}
