/// <summary>The window that says how long the user may not queue.</summary>
public sealed class MatchInvalidMatchContext(string? content)
    : WUIContext("assets/zanralobby/res/prefab/popwin/popwinii/InvalidMatch.prefab", ["ZanraGame_Main/POP"])
{
    public string? content = content;

    public MatchInvalidMatchContext()
        : this(null)
    {
    }
}
