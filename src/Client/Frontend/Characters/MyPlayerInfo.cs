using System.Numerics;
using Sideline;

/// <summary>Tells who a character is.</summary>
[NeedsTweens("MyPlayerInfoOut", "MyPlayerInfoColOut")]
public sealed partial class MyPlayerInfo : KoWINUIBehaviour
{
    public static MyPlayerInfo? instance { get => field.OrNull(); private set; }

    public CharacterFigure playerImg = null!;
    public Label Name = null!;
    public Label backgroundLabel = null!;
    public ScrollView scrollRect = null!;
    public LuaTarget luatarget = null!;

    private MyPlayerInfoContext? Order => context as MyPlayerInfoContext;

    public override void Refresh()
    {
        if (Order is { } order)
        {
            luatarget.InvokeLuaMethod("Open", order.charid, order.characterView);
        }
    }

    public override void PlayCloseAni()
    {
        base.PlayCloseAni();
        CommonFunc.RestartTweenPair("MyPlayerInfoOut", "MyPlayerInfoColOut");
    }

    public void OnClose()
    {
        UpdateHotEvaluation();
        Back();
        SceneData.LayoutOperation = "2001005";
    }

    /// <summary>Tells the story from its beginning. It is kept under the look that he came with.</summary>
    public void UpdateUI()
    {
        if (CharacterDataManager.instance.GetFirstSkinData(Order?.charid ?? 0) is not { } look)
        {
            return;
        }

        playerImg.Show(LineUp.SkinOf(look.playerID).model);
        Name.Text = Utile.GetCharacterName(look);
        backgroundLabel.Text = CommonFunc.AddTextIntent(
            $"{Localization.Localize($"HeroStory{look.id}")}\n{Localization.Localize($"HeroTale{look.id}")}", false);
        scrollRect.Offset = Vector2.Zero;
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        instance = ReferenceEquals(instance, this) ? null : instance;
    }
}
