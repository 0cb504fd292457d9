using Sideline;

namespace Zanra;

/// <content>
/// The fight for a rebound: for a moment everybody who reaches the ball may claim it, then the better rebounder is the
/// likelier winner.
/// </content>
public sealed partial class BallServer
{
    private const float LongestContest = 0.1f;
    private const float NoContest = -1;

    public readonly List<ReboundOwnedReqInfo> reboundReqList = [];

    /// <summary>When the open contest ends, in played time.</summary>
    public float reboundOwnedSendTime = NoContest;

    /// <summary>Claims a rebound. The first claim opens the contest; what comes after its end is too late.</summary>
    public void ReboundOwnedReq(
        uint charID,
        float reqOwnedTime,
        CharacterBehaviour.ID charBehaviour,
        Vec3? position,
        Vec3? velocity,
        BallBehaviour.Type ballBehavType)
    {
        float now = (float)Time.Played;
        if (reboundReqList.Count == 0)
        {
            reboundOwnedSendTime = now + MathF.Min(LongestContest, reqOwnedTime - GameTime.local);
        }

        if (reboundOwnedSendTime >= now)
        {
            reboundReqList.Add(new ReboundOwnedReqInfo
            {
                charID = charID,
                time = reqOwnedTime,
                charBehaviour = charBehaviour,
                position = position,
                velocity = velocity,
                ballBehavType = ballBehavType,
            });
        }
    }

    /// <summary>Gives the ball to the winner once the contest is over, unless somebody holds it already.</summary>
    public void UpdateRequestedReboundOwned()
    {
        if (reboundReqList.Count == 0 || reboundOwnedSendTime <= 0 || Time.Played < reboundOwnedSendTime)
        {
            return;
        }

        if (ball.state.behaviour != BallBehaviour.ID.OWNED)
        {
            Award(DetermineWinner());
        }

        reboundReqList.Clear();
        reboundOwnedSendTime = NoContest;
    }

    /// <summary>The better rebounder first, then who came first.</summary>
    public int SortRebound(ReboundOwnedReqInfo a, ReboundOwnedReqInfo b)
    {
        int order = ReboundOf(b).CompareTo(ReboundOf(a));
        return order != 0 ? order : a.time.CompareTo(b.time);
    }

    /// <summary>
    /// Draws among sorted claims: each takes its share of what those before it left, the bigger the better he is than
    /// the next.
    /// </summary>
    public int DetermineReboundOwner(List<ReboundOwnedReqInfo> list)
    {
        if (list.Count < 2)
        {
            return list.Count - 1;
        }

        float[] shares = new float[list.Count];
        float left = 1;
        for (int i = 0; i < shares.Length; i++)
        {
            Character? rival = i + 1 < list.Count ? Character.GetByID(list[i + 1].charID) : null;
            shares[i] =
                MathF.Max(0, left * CharacterStatistic.GetReboundStatDiff(Character.GetByID(list[i].charID), rival));
            left -= shares[i];
        }

        return Math.Min(RandomEx.Range(shares), list.Count - 1);
    }

    private static bool IsPowerClaim(ReboundOwnedReqInfo claim)
        => claim.charBehaviour is CharacterBehaviour.ID.PowerRebound or CharacterBehaviour.ID.VimorTabDunk;

    private static float ReboundOf(ReboundOwnedReqInfo claim)
        => Character.GetByID(claim.charID)?.stat.data.rebound ?? 0;

    private ReboundOwnedReqInfo DetermineWinner()
    {
        if (reboundReqList.Count == 1)
        {
            return reboundReqList[0];
        }

        reboundReqList.Sort(SortRebound);
        List<ReboundOwnedReqInfo> claims = reboundReqList.Exists(IsPowerClaim)
            ? reboundReqList.FindAll(IsPowerClaim)
            : reboundReqList;
        return claims[DetermineReboundOwner(claims)];
    }

    private void Award(ReboundOwnedReqInfo winner)
    {
        state.charBehaviour = winner.charBehaviour;
        if (winner.charBehaviour != CharacterBehaviour.ID.Chipout)
        {
            GiveTo(winner.charID, winner.time);
            return;
        }

        KnockLoose(winner.charID, winner.time, winner.position, winner.velocity, winner.ballBehavType);
    }

    /// <summary>One claim to a rebound.</summary>
    public struct ReboundOwnedReqInfo
    {
        public uint charID;
        public float time;
        public CharacterBehaviour.ID charBehaviour;

        /// <summary>Where a ball that is tipped out sets off.</summary>
        public Vec3? position;
        public Vec3? velocity;
        public BallBehaviour.Type ballBehavType;
    }
}
