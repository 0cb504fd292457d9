namespace Zanra;

/// <summary>The names of the situations, by which handlers, tables and networks belong together.</summary>
public static class RLNames
{
    public const string None = "null";
    public const string Attack = "attack";
    public const string Defense = "defense";
    public const string Freeball = "freeball";
    public const string Ballclear = "ballclear";
    public const string Assist = "assist";
    public const string TeamAttack = "teamattack";
    public const string TeamDefense = "teamdefense";
}
