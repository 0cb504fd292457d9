/*
 * Gives each widget made-up player data once at the start, and lets the page's controls change
 * some of it afterwards. The counters for matches and stars and the one guild member are kept
 * between calls, so that each control goes on from the last state. OnStart uses PlayMatch for the
 * first series, which therefore counts as a step.
 */
using Sideline;

/// <summary>Fills the page of the small parts that tell of players.</summary>
public sealed class PeopleTour : Component
{
    private const int MostStars = 5;

    private static readonly string[] s_series = ["", "1", "1,0", "1,0,1"];

    public UserInfo User = null!;
    public CreditUI Credit = null!;
    public GradeImage Series = null!;
    public GUIGradeImage Stars = null!;
    public HonorRecordSlot Honour = null!;
    public HotEvaluationSlot Comment = null!;
    public ZanraGameGuildMemberSlot Member = null!;
    public MyFriendRankSlot Rich = null!;

    /// <summary>An open frame and a locked one.</summary>
    public HeadSlot[] Frames = [];

    private readonly FriendData _member = new() { name = "Ferry", iconid = 3, status = 1 };
    private int _matches;
    private int _stars;

    /// <summary>
    /// The counter is read before it grows, so OnStart shows the empty series and the next calls
    /// show "1", "1,0" and "1,0,1"; the fifth call begins again.
    /// </summary>
    public void PlayMatch()
        => Series.SetData(new GameRankUser { upgrade_list = s_series[_matches++ % s_series.Length] });

    /// <summary>
    /// Counts 1 to 5 and then 0, since the remainder is taken by 6.
    /// </summary>
    public void AddStar() => Stars.SetCount(_stars = (_stars + 1) % (MostStars + 1));

    public void GiveHonour(bool isGiven)
    {
        if (isGiven)
        {
            Honour.SetData(new HonorData { id = 1 });
        }
        else
        {
            Honour.SetEmpty();
        }
    }

    public void ComeAndGo(bool isHere)
    {
        // The same object is changed and handed over again, so name and icon stay as they were.
        _member.status = isHere ? 1 : 0;
        Member.SetData(_member);
    }

    protected override void OnStart()
    {
        User.UpdateUI();
        Credit.ShowCredit(false);
        PlayMatch();
        Honour.SetEmpty();
        Comment.SetData(new EvaluationInfo { playerName = "Pico", content = Localization.Localize("KIT_TOUR_WORDS") });
        Member.SetData(_member);
        Rich.SetData(new RankHeroData { iconid = 5, level = 12 });
        foreach ((int place, HeadSlot slot) in Frames.Index())
        {
            // The first frame gets id 3 and the second id 4.
            slot.SetData(new LocalFrameData { headType = HeadFrameType.Frame, id = 3 + place });
        }
    }
}
