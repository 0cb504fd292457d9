namespace Zanra;

/// <summary>The second effort after a blocked diving dunk.</summary>
public class DivingDunkTenacity : Tenacity
{
    private const string Flash = "flash";

    private static readonly ActionClips s_clips = new()
    {
        Events = [Flash, CharAnimEvents.ballOut],
        Items = ["vimor_diving_dunk_tenacity"],
    };

    public override ID charBehavID => ID.DivingDunkTenacity;

    public override ActionClips clips => s_clips;

    public override bool Initialize()
    {
        LoadMaterial(Define.DIVING_DUNK_TENACITY_MATERIAL);
        return base.Initialize();
    }

    public override void OnAnimEvent(string evt)
    {
        if (evt == Flash)
        {
            StartMaterialCoroutine();
        }
    }
}
