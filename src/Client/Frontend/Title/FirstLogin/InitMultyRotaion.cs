using Sideline;

/// <summary>
/// The ring of the three characters that a new player chooses from. Who is not in front stands in the shade.
/// </summary>
public sealed class InitMultyRotaion : MultyRotation
{
    private static readonly Color s_shade = new(0.1f, 0.06f, 0.24f, 0.55f);

    /// <summary>The slots of the forward, the guard and the centre.</summary>
    public List<SceneObject> starters = [];

    private bool _isRight;

    /// <summary>The way of a press that came while the ring was turning.</summary>
    private bool? _next;

    /// <summary>Brings the one on the right to the front.</summary>
    public void OnClickRight() => Turn(isRight: false);

    /// <summary>Brings the one on the left to the front.</summary>
    public void OnClickLeft() => Turn(isRight: true);

    /// <summary>Lights the one in front, and says that he is chosen.</summary>
    public void GetRender()
    {
        Light(rotationList[0]);
        ZanraGameInit.instance?.Set_int_select_id(starters.IndexOf(rotationList[0]) + 1);
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        AddRots(starters);
        InitRotation();
    }

    /// <inheritdoc/>
    protected override void RotationBefor()
    {
        SceneObject coming = rotationList[_isRight ? 1 : ^1];
        Light(coming);
        if (ZanraGameInit.instance is { } screen)
        {
            Action[] describe = [screen.SetJien, screen.SetLuxi, screen.SetC];
            describe[starters.IndexOf(coming)]();
        }
    }

    /// <inheritdoc/>
    protected override void RotationAfter()
    {
        ChangeSiblingIndex(_isRight);
        base.RotationAfter();
        GetRender();
        if (_next is { } isRight)
        {
            _next = null;
            Turn(isRight);
        }
    }

    private void Turn(bool isRight)
    {
        if (GetIsFinishRotation())
        {
            SetCurrent(1, isRight, () => _isRight = isRight, null);
        }
        else
        {
            _next = isRight;
        }
    }

    private void Light(SceneObject front)
    {
        foreach (SceneObject slot in rotationList)
        {
            slot.GetAllInChildren<Figure>(inactiveToo: true)
                .ForEach(figure => figure.Tint = slot == front ? default : s_shade);
        }
    }
}
