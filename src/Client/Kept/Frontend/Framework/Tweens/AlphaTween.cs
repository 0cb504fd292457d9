using Sideline;

/// <summary>Fades in everything on its object and below; the object's own image also comes out of black.</summary>
public sealed class AlphaTween : Component
{
    public float time = 0.5f;

    /// <summary>The alpha at the end.</summary>
    public float alpha = 1;

    private Tween? tweener;

    public void SetTime(float time, float alpha) => (this.time, this.alpha) = (time, alpha);

    public void DoTween()
    {
        // A fade that is cut short must not leave the next one a darkened colour to end at.
        Complete();
        List<Widget> graphics = Object.GetAllInChildren<Widget>();
        Widget? img = Get<Widget>();
        Color own = img?.Color ?? Color.White;
        Show(0);
        tweener = Tween.Run(time, amount =>
        {
            if (IsDestroyed)
            {
                tweener?.Kill();
                return;
            }

            Show(amount);
        });

        void Show(float amount)
        {
            img.OrNull()?.Color = default(Color).Mix(own, amount);
            foreach (Widget graphic in graphics)
            {
                graphic.OrNull()?.Alpha = amount * alpha;
            }
        }
    }

    /// <summary>Jumps to the end of the fade.</summary>
    public void Complete() => tweener?.Complete();
}
