using System.Numerics;

/// <summary>The picture of a reward in a mail, which may explain itself while a finger stays on it.</summary>
public sealed class MailRewardItem : RewardItem
{
    /// <summary>Whether it does.</summary>
    public bool isShowClickEvent;

    public void OnPointerDown(Vector2 pointer)
    {
        if (isShowClickEvent && data is { } reward)
        {
            Utile.ShowRewardTip(Transform, reward, pointer);
        }
    }

    public void OnPointerUp(Vector2 pointer) => UiToolTip.Instance.OnClose();
}
