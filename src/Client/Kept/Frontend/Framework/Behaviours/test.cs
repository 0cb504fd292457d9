using Sideline;

#pragma warning disable CS8981 // Templates know it by this name.

/// <summary>Lets a developer try two moves on the body beside it, with the keys A and S.</summary>
public sealed class test : Component
{
    private Animator? m_anim;

    protected override void OnStart() => m_anim = Get<Animator>();

    protected override void OnFrame()
    {
        if (Input.IsDown(Key.A))
        {
            m_anim?.Play("drivein_left");
        }

        if (Input.IsDown(Key.S))
        {
            m_anim?.CrossFadeInFixedTime("crossover_right", 0.1f);
        }
    }
}
