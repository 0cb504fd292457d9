/// <summary>One of the computer's teams. A seat that it does not have holds 0.</summary>
public sealed class TrainFormationData
{
    public int id;

    /// <summary>A key of the language table, as <see cref="desc"/> is.</summary>
    public string title = "";
    public int player1;
    public int player2;
    public int player3;
    public string name1 = "";
    public string name2 = "";
    public string name3 = "";

    /// <summary>The difficulty, from 1 to 3.</summary>
    public int dif;
    public string desc = "";
}
