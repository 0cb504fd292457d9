using Sideline;

/// <summary>Hides an entry, or darkens and locks it, while the back end has closed its feature.</summary>
public sealed class FunctionEditHelper : View
{
    private const float Darkness = 0.5f;

    /// <summary>The features whose entries disappear.</summary>
    public static readonly IReadOnlyList<FunTag> FunTagHideList =
    [
        FunTag.Character_Train, FunTag.Character_Skill, FunTag.Character_Data, FunTag.Qualifying_Single,
        FunTag.Qualifying_Team,
    ];

    /// <summary>The features whose entries grow dark and show a lock.</summary>
    public static readonly IReadOnlyList<FunTag> FunTagMaskList =
    [
        FunTag.Battle_Room, FunTag.Battle_1v1, FunTag.Battle_2v2, FunTag.Battle_3v3, FunTag.Battle_3v3Single,
        FunTag.Single_Machine, FunTag.Single_Story, FunTag.Single_Teach, FunTag.Joy_League, FunTag.Joy_Profession,
        FunTag.Joy_Room, FunTag.Function_Train,
    ];

    private static readonly List<string> s_messages = [NotiConst.Function_Edit_TagChange];

    /// <summary>The entry. Only a drawing can grow dark.</summary>
    public SceneObject? MaskObj;

    public SceneObject? LockObj;
    public FunTag FuncSwitchTag;

    public bool IsHide => FunTagHideList.Contains(FuncSwitchTag);

    public bool IsMask => FunTagMaskList.Contains(FuncSwitchTag);

    public override void OnMessage(FacadeMessage message) => Follow();

    protected override void OnCreated() => RegisterMessage(this, s_messages);

    protected override void OnEnabled() => Follow();

    protected override void OnDestroyed() => RemoveMessage(this, s_messages);

    private void Follow()
    {
        bool isClosed = CommonData.FindFunTag(FuncSwitchTag);
        if (IsHide)
        {
            MaskObj.OrNull()?.Active = !isClosed;
        }
        else if (IsMask)
        {
            LockObj.OrNull()?.Active = isClosed;
            if (isClosed)
            {
                CommonFunc.SetMask(MaskObj, Darkness);
            }
            else
            {
                CommonFunc.ReturnColor(MaskObj);
            }
        }
    }
}
