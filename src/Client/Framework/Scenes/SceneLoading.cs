/// <summary>What the player sees while one scene takes the place of another.</summary>
public partial class SceneLoading
{
    public enum LoadingType
    {
        None = 0,
        ProgressBar = 1,
        FadeInOut = 2,
    }
}
