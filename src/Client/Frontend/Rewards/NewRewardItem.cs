using System.Numerics;
using Sideline;

/// <summary>
/// One reward in a slot: it may glow, says whether it is given for good, and explains itself while a finger stays on it.
/// </summary>
public sealed class NewRewardItem : RewardItem
{
    private const string Glow = "FX_Reward_Icon";

    /// <summary>The kind of list that a reward stands in. None looks different yet.</summary>
    public enum EnumRewardType
    {
        None = 0,
        ActivityType = 1,
        ShowType = 2,
        NewRewardType = 3,
    }

    /// <summary>A press leads to the character that is given for good, instead of explaining him.</summary>
    public bool isShowClickEvent;
    public Label? RewardCountOutlineLabel;
    public Label? RewardCountMeshLabel;
    public Label? RewardNameOutlineLabel;
    public Label? RewardNameMeshLabel;

    /// <summary>Whether a character or a skin is given for good.</summary>
    public DrawingView? img_Tag;

    /// <summary>Holds the glow.</summary>
    public Transform? effect;
    public EnumRewardType rewardType;

    /// <summary>It was pressed, where <see cref="isShowClickEvent"/> is set.</summary>
    public Signal clickEvent { get; } = new();

    public RewardData? reward => data;

    /// <summary>Shows a reward with its name.</summary>
    /// <param name="data">What is shown.</param>
    /// <param name="type">The kind of list that it stands in.</param>
    /// <param name="scale">Nothing: the template says how large it is.</param>
    /// <param name="ShowEffect">Whether it glows.</param>
    public void SetData(RewardData data, EnumRewardType type, int scale, bool ShowEffect)
    {
        Light(ShowEffect);
        rewardType = type;
        SetData(data);
        string name = NameOf(data);
        string count = data is { RewardType: REWARDTYPE.RechargeCard, RewardValue: 0 }
            ? Localization.Localize("LuckDraw")
            : data.Count("x ");
        Write(RewardCountMeshLabel, count);
        Write(RewardCountOutlineLabel, count);
        Write(RewardCountLabel, data.RewardType is REWARDTYPE.GTitle or REWARDTYPE.MonthCard or REWARDTYPE.Crest
            ? name
            : count);
        Write(RewardNameMeshLabel, name);
        Write(RewardNameOutlineLabel, name);
        if (img_Tag is not null)
        {
            data.SetRewardTag(img_Tag);
        }
    }

    public void OnPointerDown(Vector2 eventData)
    {
        // The frame of keyboard and gamepad only has it explain itself; their click leads on.
        if (reward is null || (isShowClickEvent && !Engine.Current.Focus.IsShown && LeadsOn()))
        {
            return;
        }

        ShowTipUIByRewardType(reward.RewardType, eventData);
    }

    public void OnPointerUp(Vector2 eventData) => UiToolTip.Instance.OnClose();

    public void ShowTipUIByRewardType(REWARDTYPE type, Vector2 eventData)
    {
        if (reward is not null)
        {
            Utile.ShowRewardTip(Transform, reward, eventData);
        }
    }

    public void SetGray() => Grey(true);

    public void SetNomal() => Grey(false);

    protected override void OnCreated()
    {
        Touchable touch = Object.GetOrAdd<Touchable>();
        touch.Pressed.Add(OnPointerDown);
        touch.Released.Add(OnPointerUp);
        touch.Clicked.Add(() =>
        {
            if (isShowClickEvent && Engine.Current.Focus.IsShown)
            {
                LeadsOn();
            }
        });
    }

    private static void Write(Label? label, string text)
    {
        label?.Object.Active = true;
        label?.Text = text;
    }

    private static string NameOf(RewardData reward) => reward.Given switch
    {
        { RewardType: REWARDTYPE.CHARACTER } somebody => Localization.Localize($"playername_{somebody.RewardKey}"),
        { RewardType: REWARDTYPE.SKIN } skin => Localization.Localize($"skinname_{skin.RewardKey}"),
        { RewardType: REWARDTYPE.GTitle } => Localization.Localize("Gtitle"),
        { RewardType: REWARDTYPE.MonthCard } card => Localization.Localize($"MonthCard{card.RewardKey}"),
        { RewardType: REWARDTYPE.Crest } crest => Localization.Localize(
            Quorra.Util.CallMethod("HandleDataCommonCtrl", "GetCrestDataFromConfigById", crest.RewardKey)
                is [LuaTable row, ..] ? $"{row["name"]}" : ""),
        _ => reward.Name,
    };

    /// <summary>Opens the characters' screen at whom it gives for good. A window that it lies in comes back later.</summary>
    private bool LeadsOn()
    {
        clickEvent.Raise();
        if (reward?.Given is not { param: 0, RewardType: REWARDTYPE.CHARACTER or REWARDTYPE.SKIN } given
            || (given.RewardType == REWARDTYPE.SKIN && given != reward))
        {
            return false;
        }

        PublicDataManager.IsClickSlotEnterMyCharacter = true;
        PublicDataManager.IsShowActivity = true;
        if (Object.GetInParents<KoWINUIBehaviour>()?.context is { } window)
        {
            KoPOPWINMgr.ClosePOPWinInsertToMainUI(window);
        }

        UIContextMgr.Push(new KoGameMyCharacterContext(given.RewardKey));
        return true;
    }

    private void Light(bool isOn)
    {
        if (effect is null)
        {
            return;
        }

        SceneObject glow = effect.Object.Find(Glow)
            ?? AssetBundleLoader.Copy<Transform>($"assets/zanrashare/ui_effect/prefab/{Glow}.prefab", effect.Object).Object;
        glow.Active = isOn;
    }

    private void Grey(bool isGrey)
    {
        foreach (Component? picture in (Component?[])[RewardCharacter, RewardBox, img_Tag])
        {
            if (picture is not null)
            {
                CommonFunc.SetGrey(picture.Object, isGrey);
            }
        }
    }
}
