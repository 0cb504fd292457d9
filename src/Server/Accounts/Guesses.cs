using System.Net;

namespace BackEnd;

/// <summary>
/// The wrong passwords that an address has tried for an account within an hour. Only that address has to wait for it:
/// else strangers could lock its player out. Use it only within <see cref="World.Act{T}"/>.
/// </summary>
public sealed class Guesses(World world)
{
    /// <summary>So many mistakes are forgiven; each further one doubles the wait.</summary>
    private const int Forgiven = 5;
    private const int FirstWait = 10;

    private static readonly TimeSpan s_memory = TimeSpan.FromHours(1);

    private readonly Dictionary<(IPAddress From, int Uid), (int Count, TimeSpan WaitEnd)> _wrong = [];

    /// <summary>Refuses who has to wait, whatever his password.</summary>
    public void Check(IPAddress from, int uid)
    {
        int seconds = (int)Math.Ceiling((_wrong.GetValueOrDefault((from, uid)).WaitEnd - world.Uptime).TotalSeconds);
        if (seconds > 0)
        {
            throw Refusal.ToCaller(
                $"Too many wrong passwords. Try again in {Refusal.Count(seconds, "second")}.",
                $"密码错误次数过多，请在{seconds}秒后重试。");
        }
    }

    /// <summary>Notes how a login has gone. The right password makes up for all wrong ones.</summary>
    public void Count(IPAddress from, int uid, bool isRight)
    {
        if (isRight)
        {
            _wrong.Remove((from, uid));
            return;
        }

        int count = _wrong.GetValueOrDefault((from, uid)).Count + 1;
        if (count == 1)
        {
            world.After(s_memory, () => _wrong.Remove((from, uid)));
        }

        int wait = count < Forgiven ? 0 : FirstWait << (count - Forgiven);
        _wrong[(from, uid)] = (count, world.Uptime + TimeSpan.FromSeconds(wait));
        if (wait > 0)
        {
            world.Options.Log($"{from} has tried {count} wrong passwords for account {uid}, and waits {wait} seconds.");
        }
    }
}
