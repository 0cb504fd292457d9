using Sideline;

/// <summary>Sets off copies of an effect: one at its start, and then again and again at some height.</summary>
public sealed class SSH_FX_Fire : Component
{
    /// <summary>The seconds between two.</summary>
    public float time = 4;

    /// <summary>The effect, which must end by itself.</summary>
    public Template _fx = null!;

    /// <summary>What the later ones begin above.</summary>
    public Transform m_Recttrans = null!;

    // The heights between which they begin.
    public float m_min;
    public float m_max;

    private float _tempTime;

    protected override void OnStart() => Fire();

    protected override void OnFrame()
    {
        _tempTime += Time.Delta;
        if (_tempTime >= time)
        {
            Transform.Position = m_Recttrans.Position with { Y = Chance.Show.Range(m_min, m_max) };
            Fire();
            _tempTime = 0;
        }
    }

    private void Fire() => _fx.Copy(
        prepare: copy => (copy.Transform.Position, copy.Transform.Rotation) = (Transform.Position, Transform.Rotation));
}
