/// <summary>The scripts that the back end sends.</summary>
[StandIn("scripts that the back end sends are dropped")]
public sealed class TimelyLuaPush
{
    public static TimelyLuaPush instance { get; } = new();

    public void GetServerLuaScripts(string text)
    {
    }

    public void LoadLua()
    {
    }

    public void LoadLuaDestructor()
    {
    }
}
