/// <summary>One look of a character.</summary>
public sealed class SkinData
{
    /// <summary>The row of the character table.</summary>
    public int model;

    /// <summary>The character.</summary>
    public int playerID;

    /// <summary>1 for the look that he comes with.</summary>
    public int skinIndex;
    public int id;
    public string name = "";
    public string skinName = "";

    /// <summary>The clip with which he greets in the lobby; may be empty.</summary>
    public string audio = "";
}
