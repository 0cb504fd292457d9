/// <summary>The window that warns of a slow network before a match against people.</summary>
public sealed class WeakNetContext(StringJoiner text)
    : WUIContext("assets/zanralobby/res/prefab/popwin/popwini/WeakNetPanel.prefab", ["ZanraGame_Main/POP"]), IExample
{
    public static Context Example => new WeakNetContext(Localization.Localize("TipInfo26"));

    public string Words { get; } = text;
}
