/// <summary>An answer of a <see cref="ZanraDropDown"/>, with two more texts for its row.</summary>
public sealed class ZanraOptionData(string text, string args, string sArgs)
{
    public string text = text;
    public string args = args;
    public string sArgs = sArgs;
}
