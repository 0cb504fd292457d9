/*
 * Fills the match's widgets with made-up data from one coroutine, which starts with the component
 * and waits until a match runs and has a user. It then sets up once what stays: tasks, mentors,
 * synergies, the event and the control signs. After that it repeats the short-lived announcements
 * page by page and switches the widgets that would cover each other, until the match's UI is gone.
 */
using System.Collections;
using Sideline;
using Zanra;

/// <summary>
/// Goes along into a quick match and fills the widgets that single play leaves empty: tasks, mentors, synergies,
/// cards, an event, a leader, the signs of team control, and after a while the board of mentors.
/// </summary>
public sealed class HudTour : Component
{
    private const string Events = "Assets/ZanraGame/Res/UIResources/Events/";
    private const double PageSeconds = 5;

    public Template mentorBoard = null!;
    public Template controlled = null!;
    public Template nextControlled = null!;

    protected override void OnStart()
    {
        // The object has to outlive the change of scene into the match, or the coroutine would end
        // with it.
        Object.Persist();
        Run(Tour());
    }

    private static void ShowTasks(UIStoryQuest? board)
    {
        ZanraGameStoryDataLoader.LoadStoryMapData();
        // The stage is put in place before the board fades in, with three star conditions of kinds
        // 1, 2 and 5.
        CommonData.story_stage = new Story.Story_Stage
        {
            star_condition = [.. ((int[])[1, 2, 5]).Select(kind => new Story.Story_Star_Condition
            {
                type = kind,
                value = 1,
            })],
        };
        board?.Object.Active = true;
        board?.FadeIn();
    }

    private static void ShowExtras(PlayUIController hud, Character user)
    {
        foreach (int id in (int[])[1, 2, 3])
        {
            user.helper.mentorList.Add(user.Object.Add<MentorBase>(mentor => mentor.SetData(id, user)));
        }

        hud.mentorActivation?.Initialize(user.helper.mentorList, true);
        hud.mentorActivation?.SetActive(2, true);

        // The country is KOR just while the synergies are initialized; the old value is put back
        // at once because the setting is static and shared.
        Define.CountryCodeEnum country = Define.m_CountryCode;
        Define.m_CountryCode = Define.CountryCodeEnum.KOR;
        hud.uiSynergy?.Initialize([1, 2]);
        Define.m_CountryCode = country;

        if (hud.uiEventIcon is { } sign)
        {
            (sign.rageModeIconPath, sign.rageModeBGPath) = (Events + "rage.png", Events + "rage_back.png");
            sign.rageModeTitleName = "RAGE";
            sign.Initialize(0);
        }
    }

    private static void Announce(PlayUIController hud, Character user)
    {
        hud.cardEffect?.Invoke(new CardEffect_Enable { card_effects = { new() { id = 1 }, new() { id = 2 } } });
        hud.leadingPlayer?.Show(new(GameAnalyzer.PointType.Score) { character = user, points = 8 });
        hud.playHelper?.Show(user.charID, UIPlayHelper.Category.Shoot, 302);
        hud.skillName?.Show(CharacterBehaviour.ID.Crossover, new CharacterState(), user);
        user.skill.cooldownTime?.Activate(1);

        UIInMatchIndicator signs = UIInMatchIndicator.Current;
        // Keeps the user's Z, while X and Y are fixed.
        signs.manualTree_Indicator.Transform.Position = user.position with { X = -4, Y = 0 };
        (signs.vimorManual, signs.vimorEndTime) = (true, GameTime.local + 2);
    }

    private IEnumerator Tour()
    {
        // Comparing with true also keeps waiting while there is no GameManager at all.
        while (GameManager.Instance?.isDuringGame != true || Character.user == null)
        {
            yield return null;
        }

        (UIGame ui, Character user) = (GameManager.Current.ui, Character.user);
        ui.InitializeElevenRule();
        ShowTasks(ui.plays.storyQuest);
        ShowExtras(ui.plays, user);
        // Both signs are assigned before UpdateControlChangeIndicator is called, so that it has
        // them to work with.
        UIInMatchIndicator.Current.m_currentControllerIndicator = controlled.Copy();
        UIInMatchIndicator.Current.m_nextControlSwitchIndicator = nextControlled.Copy();
        CharacterManager.Current.UpdateControlChangeIndicator();
        UIMentor? board = mentorBoard.Copy(ui.plays.root).Get<UIMentor>();
        board?.Initialize();
        board?.SetActive(user, true);
        // The UI is checked again after each pause, as the match may have ended meanwhile.
        for (int page = 0; ui != null; page++)
        {
            Announce(ui.plays, user);
            ui.commons.scoreText?.Show(user, GameAnalyzer.ScoreState.Chasing, 12);

            // Tasks and statistics share a corner: no match has both.
            ui.plays.storyQuest?.Object.Active = page % 2 == 0;
            ui.commons.presentCondition?.Object.Active = page % 2 == 1;
            // With the parity above this makes a cycle of six pages, or 30 seconds: page 0 shows
            // tasks, 1 statistics and tips, 2 tasks and the board, 3 statistics, 4 tasks and tips,
            // 5 statistics and the board.
            ui.plays.mentorActivation?.ShowAllTips(page % 3 == 1);
            board?.Object.Active = page % 3 == 2;
            yield return Wait.Seconds(PageSeconds);
        }
    }
}
