/// <summary>The page of the ladder.</summary>
public sealed class QualifyingActivity : ModeActivity
{
    protected override string Key => "ActivityDesc12";

    public void ShowQualifyingInfo() => ShowMode();

    public void OnGoQualify() => Utile.OpenLadder();
}
