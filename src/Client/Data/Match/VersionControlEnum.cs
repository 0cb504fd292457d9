/// <summary>The features that can be switched by region. The names are the keys of the table.</summary>
public enum VersionControlEnum
{
    INVALID_VERSION = 0,
    TEAM_CONTROL = 1,
    SHOW_INGAME_RAGEMODE_ICON = 2,
    DELETE_LOBBY2GAME = 3,
    LOADING_DISCONNECT = 4,
    ENABLE_SKILLINDICATOR = 5,
    ENABLE_POSTSPINDOUBLEFAKE = 6,
    count = 7,
}
