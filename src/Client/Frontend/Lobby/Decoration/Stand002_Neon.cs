using Sideline;

namespace Ko;

/// <summary>A neon sign that flashes when the ball hits it.</summary>
public sealed class Stand002_Neon : Component, ITriggerListener
{
    /// <summary>Plays the flash: its second state, for the first is how it rests.</summary>
    public Animator Obj = null!;

    void ITriggerListener.OnTriggerEntered(Collider other)
    {
        if (other.Object.Name == "Ball")
        {
            Obj.Play(Obj.States[1].Name);
        }
    }
}
