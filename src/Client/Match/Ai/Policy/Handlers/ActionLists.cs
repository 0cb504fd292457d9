using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.RLActionHandler;

/// <summary>Which of the policy's actions one situation has, for its network and for its rules.</summary>
public sealed class ActionLists
{
    /// <summary>Picks the actions.</summary>
    /// <param name="state">One of <see cref="RLNames"/>.</param>
    /// <param name="playerCount">Players a side.</param>
    /// <param name="config">The lists of each situation.</param>
    /// <param name="actions">All that there are.</param>
    /// <param name="owns">Whether the player has an action of the match.</param>
    public ActionLists(string state, int playerCount, RLAIConfig config, RLActionLoader actions, Func<ID, bool> owns)
    {
        List<int> ofNetwork = config.ModelSkillListDict.GetValueOrDefault(state, []);
        List<int> ofRules = state == RLNames.Ballclear ? [] : config.RuleSkillListDict.GetValueOrDefault(state, []);
        bool isForTheTeam = config.StrategyMode == 1;
        int passes = 0;
        foreach (RLActionInputMeta entry in actions.MetaList.Where(entry => owns((ID)entry.id)))
        {
            bool isListed = ofNetwork.Contains(entry.id);
            bool isSkipped = isListed && (state, (ID)entry.id) switch
            {
                (RLNames.Attack or RLNames.Ballclear, ID.Pass)
                    => playerCount == 1 || isForTheTeam || (passes++ > 0 && playerCount != 3),
                (RLNames.Attack, ID.LayupFakePass or ID.JumpShotFakePass) => playerCount < 3,
                (RLNames.Assist, ID.OffenceScreen) => isForTheTeam,
                _ => false,
            };
            bool callsInVain = entry.name == "Passreq"
                && (state is RLNames.Defense or RLNames.Freeball || (state == RLNames.Assist && playerCount == 1));
            if (isListed && !isSkipped && !callsInVain)
            {
                Add(entry, merges: state != RLNames.Defense);
            }

            if (!isSkipped && ofRules.Contains(entry.id))
            {
                OfRules.TryAdd((ID)entry.id, entry);
            }
        }
    }

    public List<RLActionInputMeta> OfNetwork { get; } = [];

    public OrderedDictionary<ID, RLActionInputMeta> OfRules { get; } = [];

    private void Add(RLActionInputMeta entry, bool merges)
    {
        if (merges && OfNetwork.FindIndex(entry.IsSamePress) is >= 0 and int same)
        {
            OfNetwork[same] = RLActionInputMeta.MergeSamePressMeta(OfNetwork[same], entry);
        }
        else
        {
            OfNetwork.Add(entry);
        }
    }
}
