using Sideline;

/// <summary>Has a character's card come in from the side to which the player goes on.</summary>
[NeedsTweens("HeroIconFromLeft", "HeroIconFromRight")]
public sealed class HeroIconTween : Component
{
    public void PlayFromLeft() => CommonFunc.TweenRestartById("HeroIconFromLeft");

    public void PlayFromRight() => CommonFunc.TweenRestartById("HeroIconFromRight");

    /// <summary>Plays the one for a step, back or on.</summary>
    public void Play(int way)
    {
        if (way < 0)
        {
            PlayFromLeft();
        }
        else
        {
            PlayFromRight();
        }
    }
}
