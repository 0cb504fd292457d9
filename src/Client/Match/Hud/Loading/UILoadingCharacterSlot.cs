/*
 * Fills one player's card from the lobby's record and then moves its percentage towards the
 * progress that is reported. UILoading calls SetData first, which stores the name by which it
 * later finds the player's state for UpdateProgress. UpdateProgress only sets a target and a time
 * of arrival; OnFrame does the moving, through the card's LoadingEase. A card flagged as isAI
 * stands at 100 from the start and skips both.
 */
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>A player's card on the loading screen: who he is, what he has won and how far he has loaded.</summary>
public sealed partial class UILoadingCharacterSlot : Component
{
    public const string PORTRAIT_IMAGE_PATH = "assets/zanrashare/images/halflength/inGame_toturial_{0}.png";

    /// <summary>Which of the pictures of a mentor's mark is the portrait.</summary>
    private const int MENTOR_IMAGE_INDEX = 1;

    /// <summary>
    /// Of the picture paths below, those for rank and club go through ShowMark, which hides the
    /// mark when no picture is found.
    /// </summary>
    private const string rankFilePath = "Assets/ZanraShare/Images/Rank/";
    private const string rankFileNameFormat = "rankicon_bestplayer_0{0}.png";
    private const string clubLeagueFilePath = "Assets/ZanraShare/Images/ClubLeague/";
    private const string clubLeagueFileNameFormat = "ClubLeague_{0}_{1:00}.png";
    private const string BadgePath = "assets/zanralobby/res/images/common/frame/wincountbadge_{0}.png";
    private const string ClubGrades = "ABCD";
    private const int FewestWinsShown = 10;

    /// <summary>From this progress of the fastest person on, the computer's players finish.</summary>
    private const int NearlyDone = 80;

    public Vector3 m_rankIconDefaultPos = new(-14, 10.2f, 0);
    public Vector3 m_rankImageDefaultPos = new(43, 3, 0);

    /// <summary>The portrait.</summary>
    public DrawingView icon = null!;

    public DrawingView positionImage = null!;
    public SceneObject ace = null!;

    /// <summary>Says that the player has gone, or has never come.</summary>
    public SceneObject away = null!;

    public Label nameLabel = null!;
    public DrawingView m_badgeSp = null!;
    public SceneObject m_winCountObj = null!;
    public Label m_winCount = null!;

    /// <summary>The division of the ladder.</summary>
    public DrawingView rankIcon = null!;

    /// <summary>The mark of one of the best players.</summary>
    public DrawingView? rankImage;

    public DrawingView rankNum = null!;
    public Label? rankText;
    public DrawingView? clubLeagueImage;
    public Label? clubLeagueText;

    /// <summary>The mark of the first mentor; those of the others are copies.</summary>
    public SceneObject? mentorOriginal;

    public SceneObject? mentorParent;

    /// <summary>By how many per cent a computer's player is ahead of the fastest person.</summary>
    public int maxAILoadingProgressNoise = 10;
    public int minAILoadingProgressNoise = 1;

    /// <summary>The percentage.</summary>
    public Label txt_matchProcessLable = null!;

    /// <summary>The percentage once more, as a bar.</summary>
    public Bar? progressBar;

    /// <summary>For scripts; the match does not set it.</summary>
    public int charID;

    private readonly LoadingEase _ease = new();
    /// <summary>
    /// While this is set, the figure stays at 100 and neither reports nor frames move it.
    /// </summary>
    private bool isAI;
    /// <summary>
    /// The figure as last computed, which OnFrame brings to targetProgress; whole per cents, so
    /// parts of one are dropped.
    /// </summary>
    private int currentProgress;
    private int targetProgress;

    public string? userName { get; private set; }

    /// <summary>
    /// UILoading asks this too, to leave computers out of the names being waited for and out of the
    /// fastest person's progress. AI_TRAINING counts here but does not set isAI in UpdateUI, so
    /// such a card still moves by reports.
    /// </summary>
    public static bool IsComputer(CharacterType type)
        => type is CharacterType.AI_ORIGINAL or CharacterType.AI_REMOTE or CharacterType.AI_TRAINING;

    public void SetData(ZanraLobby2Game.CharacterInfo characterCreateCmd)
    {
        userName = characterCreateCmd.nickName;
        // Can only switch the mark on; a record without an ace leaves it as it was.
        ace.Active |= characterCreateCmd.ace == 1;
        UpdateUI(characterCreateCmd);
    }

    public void SetAI(bool value)
    {
        isAI = value;
        ShowProgress(value ? 100 : 0);
        txt_matchProcessLable.Text += "%";
    }

    /// <summary>
    /// The maximum is the progress of the fastest person, or a flat 100 when the mode uses fewer
    /// than six cards. A computer's card that isn't flagged as isAI therefore heads for 100 at the
    /// first report in those modes.
    /// </summary>
    public void UpdateProgress(LoadingState? loadingState, int maxPlayerProgress)
    {
        if (isAI)
        {
            ShowProgress(100);
            return;
        }

        away.Active = loadingState?.isAway == true;
        // Comes before the null check, so a report that lacks this player still puts the arrival
        // off by the full delay, while the target stays.
        _ease.ArriveIn(LoadingEase.DELAY_TIME);
        if (loadingState is null)
        {
            return;
        }

        if (!IsComputer(loadingState.type))
        {
            targetProgress = (int)loadingState.progress;
        }
        else if (maxPlayerProgress >= NearlyDone)
        {
            targetProgress = 100;
            // Replaces the delay set above with a random one of up to two seconds, so that several
            // computers need not finish together.
            _ease.ArriveIn(Chance.Show.Range(0f, 2f));
        }
        else
        {
            int noise = Chance.Show.Range(minAILoadingProgressNoise, maxAILoadingProgressNoise + 1);
            // The old target is a floor, so a smaller random lead can't pull a computer back. With
            // the fastest at 40, a lead of 7 gives 47; if the next lead is 2, the candidate 42
            // loses and 47 stays.
            targetProgress = Math.Clamp(Math.Max(maxPlayerProgress + noise, targetProgress), 1, 100);
        }
    }

    protected override void OnFrame()
    {
        if (isAI)
        {
            return;
        }

        int before = currentProgress;
        // Step also advances the ease's clock, so it must run once a frame. The cast drops
        // fractions: from 40 towards 50, a step of 0.05 gives 40.5 and stays at 40, while 0.1
        // gives 41. Once the time is up, Step returns 1 and the target is met exactly.
        currentProgress = (int)(before + ((double)targetProgress - before) * _ease.Step());
        // Labels are rewritten only on a change, and a value outside 0 to 100 is kept but not
        // shown.
        if (currentProgress != before && currentProgress is >= 0 and <= 100)
        {
            ShowProgress(currentProgress);
        }
    }

    /// <summary>Shows a mark if there is a picture at a path, and else hides it.</summary>
    private static void ShowMark(DrawingView? mark, string? path)
    {
        // A null path means that the caller wants no mark; it ends the same way as a picture that
        // can't be loaded.
        Drawing? picture = path is null ? null : AssetBundleLoader.LoadAsset<Drawing>(path);
        mark?.Drawing = picture;
        mark?.Object.Active = picture is not null;
    }

    private void ShowProgress(int percent)
    {
        txt_matchProcessLable.Text = $"{percent}";
        progressBar?.Value = percent / 100f;
    }

    private void UpdateUI(ZanraLobby2Game.CharacterInfo cmd)
    {
        if (CharacterTable.Find_id((int)cmd.model) is { } data)
        {
            positionImage.Drawing = AssetBundleLoader.LoadSprite(
                string.Format(ABNameConst.PositionImgPath, data.position));
            icon.Outfit = (int)cmd.team;
            icon.Drawing = AssetBundleLoader.LoadSprite(string.Format(PORTRAIT_IMAGE_PATH, data.skinID));
        }

        int uid = UsersDataManager.instance.playUserData.uid;
        // If the user is not among the lobby's characters, the left side is null and the
        // comparison false, so the card shows neither division nor best-player mark.
        bool isOnUsersSide = ZanraLobby2Game.Instance.characters.Find(player => player.uid == uid)?.team == cmd.team;
        ShowDivision(cmd, isOnUsersSide && PublicGameData.is3v3RankMode);
        nameLabel.Text = Markup.Plain(cmd.nickName);
        isAI = cmd.type is ZanraLobby2Game.CharacterType.AI_ORIGINAL or ZanraLobby2Game.CharacterType.AI_REMOTE;
        ShowProgress(isAI ? 100 : 0);
        ShowMentors(cmd);
        ShowRank(cmd.player_rank, isOnUsersSide);
        ShowClub(cmd);
    }

    private void ShowDivision(ZanraLobby2Game.CharacterInfo cmd, bool isShown)
    {
        rankIcon.Object.Active = rankNum.Object.Active = m_winCountObj.Active = isShown;
        // Hidden first, because UpdateWinCountUI only ever switches the badge on, from level 1.
        m_badgeSp.Object.Active = false;
        rankIcon.Transform.LocalPosition = m_rankIconDefaultPos;
        if (isShown)
        {
            CommonFunc.ChangeLittleRankIcon(rankIcon, rankNum, (int)cmd.stage);
            UpdateWinCountUI(cmd);
        }
    }

    private void UpdateWinCountUI(ZanraLobby2Game.CharacterInfo cmd)
    {
        m_winCount.Text = cmd.m_winCount < FewestWinsShown ? $"<{FewestWinsShown}" : $"{cmd.m_winCount}";
        if (cmd.m_badgeLevel >= 1)
        {
            m_badgeSp.Object.Active = true;
            m_badgeSp.Drawing = AssetBundleLoader.LoadSprite(string.Format(BadgePath, cmd.m_badgeLevel));
        }
    }

    private void ShowMentors(ZanraLobby2Game.CharacterInfo cmd)
    {
        if (mentorOriginal is not { } first)
        {
            return;
        }

        // The single mentoid stands in only when the list is empty. Otherwise ids of 0 are
        // dropped: a list of 0, 12, 7 leaves 12 for the first mark and 7 for one copy.
        List<int> mentors = cmd.mentor_list.Count == 0 && cmd.mentoid != 0
            ? [(int)cmd.mentoid]
            : cmd.mentor_list.FindAll(id => id > 0);
        // The list is filled before the loop starts, so the copies are taken while the first mark
        // still has its own picture.
        List<SceneObject> marks = [first, .. mentors.Skip(1).Select(_ => first.Copy(mentorParent))];
        foreach ((int id, SceneObject mark) in mentors.Zip(marks))
        {
            if (MentorTable.Find_rune_id(id) is { img_path.Length: > 0 } row
                && AssetBundleLoader.LoadSprite(row.img_path) is { } portrait)
            {
                mark.GetAllInChildren<DrawingView>(inactiveToo: true)
                    .ElementAtOrDefault(MENTOR_IMAGE_INDEX)?.Drawing = portrait;
            }
        }
    }

    private void ShowRank(uint rank, bool isOnUsersSide)
    {
        // The order of the tests matters: a rank that has reached both starts gets B. Below both,
        // the rank is its own picture number, so 3 would give rankicon_bestplayer_03.png.
        uint picture = rank >= Define.RANK_BACKGROUND_B_STARTS_WITH ? Define.RANK_BACKGROUND_B
            : rank >= Define.RANK_BACKGROUND_A_STARTS_WITH ? Define.RANK_BACKGROUND_A
            : rank;
        rankImage?.Transform.LocalPosition = m_rankImageDefaultPos;
        ShowMark(
            rankImage, isOnUsersSide && rank != 0 ? rankFilePath + string.Format(rankFileNameFormat, picture) : null);
        rankText?.Object.Active = rank >= Define.RANK_USE_TEXT_STARTS_WITH;
        rankText?.Text = $"{rank}";
    }

    private void ShowClub(ZanraLobby2Game.CharacterInfo cmd)
    {
        bool hasClub = !string.IsNullOrEmpty(cmd.guildName);
        clubLeagueText?.Object.Active = hasClub;
        clubLeagueText?.Text = Markup.Plain(cmd.guildName ?? "");
        (uint hundreds, uint level) = Math.DivRem(cmd.team_trophy, Define.CLUBLEAGUE_DIVIDER);
        // The quotient picks the letter and the remainder the level: 2 and 3 give
        // ClubLeague_B_03.png. Clamping keeps the index inside the four letters, so 0 counts as A
        // and 9 as D.
        char grade = ClubGrades[(int)Math.Clamp(hundreds, 1, ClubGrades.Length) - 1];
        ShowMark(
            clubLeagueImage,
            !hasClub || cmd.team_trophy == 0 ? null : clubLeagueFilePath + string.Format(clubLeagueFileNameFormat, grade, level));
    }
}
