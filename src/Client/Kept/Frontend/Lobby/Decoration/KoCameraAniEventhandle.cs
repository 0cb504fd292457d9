using Sideline;

/// <summary>Lets the motions of a camera change how fast they play.</summary>
public sealed class KoCameraAniEventhandle : Component
{
    public void SetAniSpeed(float speed) => Get<Animator>()?.Speed = speed;
}
