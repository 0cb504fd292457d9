namespace BackEnd;

/// <summary>
/// How soon a player can be asked into a party again. Who says no is left alone for a while, by strangers longer with each no
/// in a row: a question covers what he wants to press.
/// </summary>
public sealed class Invitations(World world, int asked)
{
    /// <summary>Seconds of peace after the first no, the second, and each further one.</summary>
    private static readonly int[] s_peace = [5, 30, 180];

    /// <summary>When he was last told of each account's invitation, until he has replied to one.</summary>
    private readonly Dictionary<int, TimeSpan> _asked = [];
    private int _refusals;
    private TimeSpan _refused;

    /// <summary>For how many more seconds somebody cannot ask him.</summary>
    public int SecondsOfPeace(int asker)
    {
        if (_refusals == 0)
        {
            return 0;
        }

        bool isKnown = world.Friends.Are(asker, asked) || world.Clubs.AreMates(asker, asked);
        int peace = s_peace[isKnown ? 0 : Math.Min(_refusals, s_peace.Length) - 1];
        return Math.Max(0, (int)Math.Ceiling((_refused - world.Uptime).TotalSeconds + peace));
    }

    /// <summary>Whether he is to be told of an invitation. Who has not replied is told again after a while.</summary>
    public bool Note(int asker)
    {
        if (_asked.TryGetValue(asker, out TimeSpan last) && world.Uptime - last < TimeSpan.FromSeconds(s_peace[0]))
        {
            return false;
        }

        _asked[asker] = world.Uptime;
        return true;
    }

    /// <summary>He has replied. A second press of the same button says nothing new.</summary>
    public void Answer(bool accepts)
    {
        if (accepts)
        {
            ForgetRefusals();
        }
        else if (_asked.Count > 0)
        {
            (_refusals, _refused) = (_refusals + 1, world.Uptime);
        }

        _asked.Clear();
    }

    /// <summary>He looks for company himself.</summary>
    public void ForgetRefusals() => _refusals = 0;
}
