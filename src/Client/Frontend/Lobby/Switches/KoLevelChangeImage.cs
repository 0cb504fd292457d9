using Sideline;

/// <summary>Greys the picture of a mode while its feature is closed or the account's level is too low.</summary>
public sealed class KoLevelChangeImage : View
{
    private static readonly List<string> s_messages = [NotiConst.LevelUp, NotiConst.Function_Edit_TagChange];

    /// <summary>The picture. Its button rests only while the feature is closed.</summary>
    public Widget img_ladder = null!;

    public FunTag Tag;

    /// <summary>Levels, of which the last opens the mode.</summary>
    public int[] inteval = [];

    public SceneObject ForbiddenObj = null!;

    public override void OnMessage(FacadeMessage message) => Follow();

    protected override void OnCreated()
    {
        RegisterMessage(this, s_messages);
        Follow();
    }

    protected override void OnDestroyed() => RemoveMessage(this, s_messages);

    private void Follow()
    {
        bool isClosed = CommonData.FindFunTag(Tag);
        ForbiddenObj.Active = isClosed || UsersDataManager.instance.playUserData.level < inteval.LastOrDefault();
        CommonFunc.SetGrey(img_ladder.Object, ForbiddenObj.Active, interactable: !isClosed);
    }
}
