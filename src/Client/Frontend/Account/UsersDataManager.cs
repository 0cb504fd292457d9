/// <summary>The data of the account that is logged in.</summary>
public partial class UsersDataManager : SingletonNoMono<UsersDataManager>
{
    /// <summary>The account itself; none before the login, and offline.</summary>
    public UserData? playUserData;
}
