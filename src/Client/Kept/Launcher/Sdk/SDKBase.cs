/// <summary>What scripts can ask of an account service. No service stands behind it, so nothing happens.</summary>
public class SDKBase
{
    /// <summary>
    /// The empty bodies are virtual, so a subclass can override just the calls it serves.
    /// MorvaneSDK overrides none of them, so a call on it ends here too.
    /// </summary>
    public virtual void Init()
    {
    }

    /// <summary>
    /// Returns at once and reports nothing back, so code that waits for a sign of the login gets
    /// none from here.
    /// </summary>
    public virtual void Login()
    {
    }

    public virtual void Logout()
    {
    }

    public virtual void GameCenter()
    {
    }

    public virtual void Exit()
    {
    }

    public virtual void FloatWindow(bool isShow)
    {
    }

    public virtual void OpenEixtWindow()
    {
    }

    public virtual void OnIsDarenUpdated()
    {
    }

    public virtual void OnOpenGMView(string url)
    {
    }

    public virtual void OnUpLoadUserInfo()
    {
    }

    public virtual void OnGuestBind()
    {
    }

    public virtual void OnOpenWebView(string url)
    {
    }

    public virtual void OnHandleOnPause()
    {
    }

    public virtual void OnHandleOnResume()
    {
    }

    public virtual void OnShowCompactView(bool isRead)
    {
    }

    /// <summary>
    /// False for any name, null included, because the argument is not looked at.
    /// </summary>
    public virtual bool HasPlatform(string platform) => false;

    public virtual void GetAnnouncementInfo()
    {
    }

    public virtual void OpenNearby()
    {
    }

    public virtual void SwitchAccount()
    {
    }
}
