namespace BackEnd;

/// <summary>
/// A start that waits for those of a party who still read the result of their last match: each is asked whether he plays
/// again. A no ends it, and so does silence.
/// </summary>
internal sealed class Rematch
{
    private static readonly TimeSpan s_timeToAnswer = TimeSpan.FromSeconds(20);

    private readonly Party _party;
    private readonly Player _asker;
    private readonly Action _start;
    private readonly HashSet<Player> _asked;
    private readonly ITimer _deadline;

    private Rematch(World world, Party party, Player[] asked, Action start)
    {
        (_party, _asker, _start, _asked) = (party, party.Leader, start, [.. asked]);
        _deadline = world.After(s_timeToAnswer, () => _asked.ToList().ForEach(Refuse));
        foreach (Player member in asked)
        {
            member.Push(PushKey.PopTeamMatch, new { name = _asker.Name });
        }

        _asker.Push(Refusal.Toast("Your party is asked whether it plays again.", "正在询问队友是否再来一局。"));
    }

    /// <summary>Asks whoever has to be asked before a party plays. If there is somebody, the start happens once all agree.</summary>
    public static bool IsNeeded(World world, Party party, Action start)
    {
        if (party.Rematch is not null)
        {
            throw Refusal.Toast("Not all of your party have answered yet.", "还有队员没有回答。");
        }

        Player[] asked = [.. party.Members.Where(member => member.ReadsResult && member != party.Leader)];
        party.Rematch = asked.Length > 0 ? new(world, party, asked, start) : null;
        return asked.Length > 0;
    }

    /// <summary>Somebody plays again, or has come to the party's room by himself.</summary>
    public void Agree(Player member)
    {
        if (!_asked.Remove(member) || _asked.Count > 0)
        {
            return;
        }

        End();
        try
        {
            _start();
        }
        catch (Refusal refusal)
        {
            _asker.Push(refusal);
        }
    }

    /// <summary>Somebody doesn't play again, or has gone.</summary>
    public void Refuse(Player member)
    {
        if (member == _asker)
        {
            End();
        }
        else if (_party.Rematch == this && _asked.Contains(member))
        {
            End();
            _asker.Push(Refusal.Toast($"{member.Name} doesn't play again now.", $"{member.Name}暂时不参加。"));
        }
    }

    private void End()
    {
        _party.Rematch = null;
        _deadline.Dispose();
    }
}
