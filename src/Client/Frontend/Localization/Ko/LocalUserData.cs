using Quorra;

namespace Ko;

/// <summary>Small values of this device and player.</summary>
public static partial class LocalUserData
{
    /// <summary>The language that texts and pictures are shown in.</summary>
    public static Language language
    {
        get => AppFacade.Instance.GetManager<ResourceManager>(ManagerName.Resource)?.language ?? Language.JPN;
        set
        {
            if (AppFacade.Instance.GetManager<ResourceManager>(ManagerName.Resource) is { } manager)
            {
                manager.language = value;
            }
        }
    }
}
