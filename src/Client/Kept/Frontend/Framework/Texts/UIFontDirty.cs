using Sideline;

/// <summary>Has all labels painted anew after the one texture with the letters of every font was rebuilt.</summary>
public sealed class UIFontDirty : Component
{
    private bool isDirty;

    protected override void OnCreated() => Engine.Current.Drawables.LettersRebuilt.Add(Note);

    protected override void OnDestroyed() => Engine.Current.Drawables.LettersRebuilt.Remove(Note);

    protected override void OnLateFrame()
    {
        if (!isDirty)
        {
            return;
        }

        isDirty = false;
        foreach (Canvas canvas in Engine.Current.Drawables.Canvases)
        {
            canvas.Object.GetAllInChildren<Label>().ForEach(label => label.Invalidate());
        }

        Log.Info("The texture of the fonts was rebuilt.");
    }

    private void Note() => isDirty = true;
}
