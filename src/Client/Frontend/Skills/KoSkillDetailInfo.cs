using Sideline;

/// <summary>Says what a skill is.</summary>
public sealed class KoSkillDetailInfo : KoWINUIBehaviour
{
    public Label txt_opration = null!;
    public Label txt_des = null!;
    public Label txt_name = null!;
    public DrawingView img_icon = null!;

    public KoSkillDetailInfoContext? fcontext => context as KoSkillDetailInfoContext;

    public SkillData? data => fcontext?.sdata;

    public override void Refresh() => UpdateUI();

    public void UpdateUI()
    {
        if (data is not null)
        {
            SkillText.Show(data.id, img_icon, txt_name, txt_opration, txt_des);
        }
    }

    public void OnClickClose() => KoPOPWINMgr.ClosePOPWIN(new KoSkillDetailInfoContext());
}
