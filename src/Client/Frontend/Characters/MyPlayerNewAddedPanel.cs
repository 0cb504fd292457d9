using System.Collections;
using Quorra;
using Sideline;

/// <summary>
/// Presents a character or a look that the player has just got, or wants to see from near. Several come one after the
/// other.
/// </summary>
public sealed partial class MyPlayerNewAddedPanel : KoWINUIBehaviour
{
    private const double SecondsOfGreeting = 5.5;

    public Label TitleLabel = null!;
    public Label SkinNameLabel = null!;
    public Label SkinNickNameLabel = null!;
    public Icon Position = null!;
    public Label timeLabel = null!;
    public CharacterFigure Figure = null!;
    public SceneObject standEffect = null!;

    private Routine? _greeting;
    private SkinData? _look;

    public MyPlayerNewAddedPanelContext? wcontext => context as MyPlayerNewAddedPanelContext;

    /// <summary>For how many seconds the player has it; -1 before anything is shown.</summary>
    public int experienceTime { get; private set; } = -1;

    public List<string> MessageList { get; } = [NotiConst.NewPlayerEffectActive, NotiConst.End_Share];

    public override void Open()
    {
        InitData();
        base.Open();
        AudioManager.Instance.PlayClip("03PanelOpen");
    }

    /// <summary>Shows the present one.</summary>
    public override void Refresh()
    {
        if (_look is not { } look)
        {
            return;
        }

        CharacterData? character = CharacterDataManager.instance.GetCharacterDataByID(look.playerID);
        bool isCharacter = look.skinIndex == SkinData.First;
        TitleLabel.Text = experienceTime < 0
            ? ""
            : Localization.Localize(isCharacter ? "CHARACTERINFO4" : "CHARACTERINFO7");
        SkinNameLabel.Text = Utile.GetCharacterName(look);
        SkinNickNameLabel.Text = Utile.GetNickName(look);
        Position.Id = $"pos-{character?.position}";
        timeLabel.Text = experienceTime < 0 ? "" : Utile.Told(
            Localization.Localize("ExperienceTime"),
            experienceTime == 0 ? Localization.Localize("BUYSKILLINFO4") : TimeManager.GetShortTime(experienceTime));
        Figure.Show(look.model);
        EndShare();
        TellOthers(isPresenting: true);
        _greeting?.Stop();
        _greeting = Run(Greet(look));
    }

    /// <summary>Goes on to the next, or back: by Escape at once.</summary>
    public void OnClose()
    {
        if (wcontext?.heroList.Count > 0 && !Engine.Current.Focus.IsLeaving)
        {
            InitData();
            Refresh();
            return;
        }

        // Another of these may wait for its turn, and opens here as this one goes.
        Action? next = wcontext?.afterCall;
        Back();
        next?.Invoke();
    }

    public override void Close()
    {
        base.Close();
        TellOthers(isPresenting: false);
        AudioManager.Instance.FakeAudioReStart();
        AudioManager.Instance.StopSpecialAudio();
        experienceTime = -1;
    }

    public override void OnMessage(FacadeMessage message)
    {
        if (message.Name == NotiConst.End_Share)
        {
            EndShare();
        }
        else
        {
            standEffect.Active = message.Body is true;
        }
    }

    protected override void OnCreated() => RegisterMessage(this, MessageList);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        RemoveMessage(this, MessageList);
    }

    /// <summary>Lights the ring here and on the screen below, and lets the lobby's own camera rest meanwhile.</summary>
    private void TellOthers(bool isPresenting)
    {
        facade.SendMessageCommand(NotiConst.NewPlayerCameraActive, !isPresenting);
        facade.SendMessageCommand(NotiConst.NewPlayerEffectActive, isPresenting);
        facade.SendMessageCommand(NotiConst.MyCharacterNewPlayerEffectActive, isPresenting);
    }

    /// <summary>Music and the lobby's own camera wait for what the character has to say.</summary>
    private IEnumerator Greet(SkinData look)
    {
        AudioManager.Instance.FakeAudioPause();
        AudioManager.Instance.PlayCharacterClip(
            CharacterDataManager.instance.GetCharacterDataByID(look.playerID), look.skinIndex);
        yield return Wait.Seconds(SecondsOfGreeting);
        facade.SendMessageCommand(NotiConst.NewPlayerCameraActive, true);
        AudioManager.Instance.FakeAudioReStart();
    }

    private void InitData()
    {
        int id = wcontext?.charID ?? 0;
        experienceTime = wcontext?.experienceTime ?? -1;
        if (wcontext?.heroList is [{ } next, ..] all)
        {
            (id, experienceTime) = (next.RewardKey, next.param);
            all.RemoveAt(0);
        }

        _look = CharacterDataManager.instance.GetSkinDataByID(id);
    }
}
