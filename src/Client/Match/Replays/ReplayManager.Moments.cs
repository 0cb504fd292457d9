using Kind = Zanra.ReplayManager.HighlightSectionType;
using Section = Zanra.ReplayManager.HighlightData.Section;

namespace Zanra;

/// <content>Which moments a highlight shows, and where their clips begin and end.</content>
public partial class ReplayManager
{
    private const int MostSections = 3;

    /// <summary>How long before the next possession a clip ends, in seconds.</summary>
    private const float TurnMargin = 0.1f;

    /// <summary>How long the clip of the match's last basket goes on at most, in seconds.</summary>
    private const float LastBasketTail = 2;

    /// <summary>Seconds in which the others find their places after the user has come in, or back.</summary>
    private const float Arrival = 0.6f;

    private static readonly Kind[] s_crucial =
        [Kind.BuzzerBeaterWithReversal, Kind.BuzzerBeaterWithReversal_Block, Kind.Reversal, Kind.ReversalBlock];

    private static readonly Kind[] s_least = [Kind.Steal, Kind.LooseballCatch];

    /// <summary>What each position is proudest of, after its baskets: C, PF, SF, PG, SG.</summary>
    private static readonly Kind[][] s_byPosition =
    [
        [Kind.Dunk, Kind.Layup, Kind.Jumpshot2, Kind.Jumpshot3, Kind.Rebound, Kind.Block, .. s_least],
        [Kind.Dunk, Kind.Layup, Kind.Jumpshot2, Kind.Rebound, Kind.Block, Kind.Jumpshot3, .. s_least],
        [Kind.Dunk, Kind.Layup, Kind.Jumpshot2, Kind.Jumpshot3, Kind.Rebound, Kind.Block, .. s_least],
        [Kind.Dunk, Kind.Layup, Kind.Jumpshot2, Kind.Jumpshot3, Kind.Block, Kind.Rebound, .. s_least],
        [Kind.Jumpshot3, Kind.Dunk, Kind.Layup, Kind.Jumpshot2, Kind.Block, Kind.Rebound, .. s_least],
    ];

    /// <summary>What each player has done, by his ID and in order.</summary>
    public readonly Dictionary<uint, List<HighlightMomentData>> highlightMoments = [];

    /// <summary>Notes what the player whom the ball's state names did, some seconds ago.</summary>
    public void AddHighlightMomentData(
        HighlightSectionType sectionType, CharacterState charState, BallState? ballState, float delayedTime)
    {
        if (!IsRecording || ballState is null || file is null)
        {
            return;
        }

        highlightMoments.TryAdd(ballState.charID, []);
        highlightMoments[ballState.charID].Add(new HighlightMomentData
        {
            sectionType = sectionType,
            turn = charState.turn,
            charID = ballState.charID,
            time = MathF.Max(0, GameTime.local - delayedTime),
            charState = charState.DeepClone(),
        });
    }

    public void RemoveLastHighlightMomentData(HighlightSectionType sectionType, uint charID)
    {
        if (IsRecording && highlightMoments.TryGetValue(charID, out List<HighlightMomentData>? moments)
            && moments.FindLastIndex(moment => moment.sectionType == sectionType) is >= 0 and int last)
        {
            moments.RemoveAt(last);
        }
    }

    /// <summary>Fills the highlight with its clips; false when there are none.</summary>
    public bool GetHighlightSections()
    {
        if (highlightData is not { } highlight || file is null)
        {
            return false;
        }

        highlight.Sections.Clear();
        if (IsHighlightReplaying)
        {
            highlight.Sections.AddRange(file.highlightSections);
            return highlight.Sections.Count > 0;
        }

        bool isObserver = GameManager.Current.m_bMyObserverMode;
        List<HighlightMomentData> chosen = [];
        SelectHighlightMoments(chosen, isObserver ? highlight.mvpID : Character.userCharID, MostSections, isObserver);
        return GetHighlightSectionsFromMoments(chosen, highlight.Sections);
    }

    /// <summary>Chooses a moment that decided the match, his own or his team's, and then a player's best.</summary>
    public void SelectHighlightMoments(
        List<HighlightMomentData> chosen, uint charID, int countMax, bool withTeamHighlight)
    {
        if (Character.GetByID(charID) is not { } character)
        {
            return;
        }

        // Who plays a whole team has done all that it did.
        uint doer = GameModeHelper.isTeamControl && character.isUsersOwn ? 0 : charID;
        List<HighlightMomentData> all =
        [
            .. Character.GetAllByTeam(character.team)
                .Where(member => withTeamHighlight || doer == 0 || member == character)
                .SelectMany(member => highlightMoments.GetValueOrDefault(member.charID) ?? []),
        ];
        SelectHighlightMomentsByCrucialPriority(all, chosen, withTeamHighlight ? 0 : doer, 1);
        SelectHighlightMomentsByPositionPriority(
            all, chosen, doer, (countMax < 1 ? all.Count : countMax) - chosen.Count);
    }

    public void SelectHighlightMomentsByCrucialPriority(
        List<HighlightMomentData> all, List<HighlightMomentData> chosen, uint charID, int addNumMax)
        => SelectInOrder(s_crucial, all, chosen, charID, addNumMax);

    public void SelectHighlightMomentsByPositionPriority(
        List<HighlightMomentData> all, List<HighlightMomentData> chosen, uint charID, int addNumMax)
    {
        int position = (int)(Character.GetByID(charID)?.gamePosition ?? 0);
        SelectInOrder(s_byPosition.ElementAtOrDefault(position) ?? s_byPosition[0], all, chosen, charID, addNumMax);
    }

    /// <summary>Chooses moments of one type, the last first: a player's, or with an ID of 0 anybody's.</summary>
    /// <returns>How many.</returns>
    public int SelectHighlightMomentsByPriorityInternal(
        HighlightSectionType type, List<HighlightMomentData> all, List<HighlightMomentData> chosen, uint charID,
        int addNumMax)
    {
        int before = chosen.Count;
        chosen.AddRange(all
            .Where(moment => moment.sectionType == type && !moment.isAssigned)
            .Where(moment => charID == 0 || moment.charID == charID)
            .Reverse()
            .Take(addNumMax)
            .Select(moment => moment with { isAssigned = true }));
        return chosen.Count - before;
    }

    /// <summary>Cuts a clip for each moment that the record can show, the latest first.</summary>
    public bool GetHighlightSectionsFromMoments(List<HighlightMomentData> moments, List<Section> sections)
    {
        if (highlightConfig is { } config)
        {
            List<Section> clips = [.. moments.Where(IsBasket).Select(moment => CutShot(moment, config)).OfType<Section>()];
            foreach (HighlightMomentData moment in moments)
            {
                if (!IsBasket(moment) && CutPlayOnBall(moment, config, clips) is { } clip)
                {
                    clips.Add(clip);
                }
            }

            sections.AddRange(clips.OrderByDescending(section => section.startTime));
        }

        return sections.Count > 0;
    }

    private static bool IsBasket(HighlightMomentData moment) => moment.sectionType is Kind.Jumpshot2 or Kind.Jumpshot3
        or Kind.Dunk or Kind.Layup or Kind.BuzzerBeaterWithReversal or Kind.Reversal;

    private void SelectInOrder(
        Kind[] types, List<HighlightMomentData> all, List<HighlightMomentData> chosen, uint charID,
        int count)
    {
        foreach (HighlightSectionType type in types)
        {
            count -= SelectHighlightMomentsByPriorityInternal(type, all, chosen, charID, count);
        }
    }

    private Section? CutShot(HighlightMomentData moment, HighlightConfig config)
    {
        CharacterState? shot = charEntries.GetValueOrDefault(moment.charID)?.states
            .FindLast(state => state.turn == moment.turn && CharacterBehaviourEx.IsShootAction(state.behaviour));
        float end = moment.time + config.endOffset_shot;
        return shot is null ? null : Cut(moment, shot, config.startOffset_shot, end, moment.time + LastBasketTail);
    }

    /// <summary>What another clip shows already, as a basket's does the rebound before it, gets none of its own.</summary>
    private Section? CutPlayOnBall(HighlightMomentData moment, HighlightConfig config, List<Section> others)
    {
        CharacterState action = moment.charState;
        if (moment.sectionType is Kind.None or Kind.Pass || Character.GetByID(moment.charID)?.table is not { } body
            || CharacterAnimation.Find(body.bodyShape, action.charanim)?.clip is not { } move)
        {
            return null;
        }

        float done = action.time + move.Length;
        float end = done + config.endOffset_blocknRebound;
        return others.Exists(other => other.startTime <= action.time && done <= other.endTime)
            ? null
            : Cut(moment, action, config.startOffset_blocknRebound, end, GetLastGameState()?.time ?? end);
    }

    /// <summary>
    /// A clip reaches neither back over a jump ball nor on into the next possession, nor over a time at which the user was
    /// away.
    /// </summary>
    private Section Cut(HighlightMomentData moment, CharacterState action, float lead, float end, float endOfLastTurn)
    {
        GameState? nextTurn = file?.gameStates.Find(state => state.turn == moment.turn + 1);
        float start = MathF.Max(GetLatestJumpballState(action.time)?.time ?? 0, action.time - lead);
        end = MathF.Min(nextTurn?.time - TurnMargin ?? endOfLastTurn, end);
        foreach (float time in _returns)
        {
            (start, end) = time <= action.time
                ? (MathF.Max(start, MathF.Min(time + Arrival, action.time)), end)
                : (start, MathF.Min(end, time));
        }

        return new Section
        {
            type = moment.sectionType,
            charID = moment.charID,
            charState = action,
            startTime = start,
            endTime = end,
        };
    }
}
