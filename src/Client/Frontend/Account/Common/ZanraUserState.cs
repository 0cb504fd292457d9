/// <summary>How far a player has come from the login.</summary>
public enum ZanraUserState
{
    Login = 0,
    OnLine = 1,
    OnLine_SwithingAcount = 2,
    OnLine_Playing = 3,
}
