/// <summary>The windows that are shown by their id.</summary>
public enum EUIID
{
    None = 0,
    GameMode = 1,
    RewardsWindow = 2,
    WeakNetWindow = 3,
}
