using Sideline;

/// <summary>A button that puts an emoji into what the user types.</summary>
public sealed class ChatFaceButton : Component
{
    public PictureView Picture = null!;

    public void Show(string id, Action<string> add)
    {
        EmojiMgr.GetDefaultSprite(id)?.ShowIn(Picture);
        Utile.Rewire(Get<Button>()!, () => add(id));
    }
}
