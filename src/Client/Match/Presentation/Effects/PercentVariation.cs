using Sideline;

namespace Zanra;

/// <summary>
/// Shows over a shooter by how many points a bonus has changed his chance, or that a fake has cost him some.
/// Each sign and digit is a label of its own.
/// </summary>
public sealed partial class PercentVariation : Component
{
    /// <summary>How many decimals are kept.</summary>
    public const int ceilingPointNumber = 1;

    private const float Largest = 999;

    /// <summary>Keeps the number, and shows it without a match.</summary>
    public bool isDebug;

    /// <summary>The number with its title; it covers the penalty.</summary>
    public SceneObject percent = null!;

    public SceneObject? penalty;
    public Label title = null!;

    /// <summary>All that takes the colour of the number's sign.</summary>
    public SceneObject subtitle = null!;

    public Label sign = null!;

    /// <summary>The units first.</summary>
    public Label[] digitSprites = [];

    public Label? point;

    /// <summary>The last decimal first.</summary>
    public Label[] decimalNumberSprites = [];

    public Color positiveColor;
    public Color negativeColor;
    public string[] sprites = ["0", "1", "2", "3", "4", "5", "6", "7", "8", "9"];
    public string[] plusMinus = ["+", "-"];
    public Color vimorRageShotTitleColor = new(1, 0, 0);

    /// <summary>In points of a hundred.</summary>
    public float value;

    private List<Label> spriteRenderers = [];
    private Color? defaultTitleColor;

    private static Character? Shooter => Character.GetByID(Ball.Current.state.charID);

    /// <summary>Reads the shot. False when only its penalty is to be shown.</summary>
    public bool Initialize()
    {
        value = 0;
        if (Shooter is not { } shooter)
        {
            return true;
        }

        Ball ball = Ball.Current;
        CharacterStatuesEffect status = shooter.stat.statuesEffect;
        (bool isPenalty, float points, bool isRage) = GameModeHelper.singlePlay
            ? (status.paysForFake, status.effectiveProbability,
                status.currentEffected == CharacterStatuesEffect.Effect.VimorRageShot)
            : (ball.shootcancel, ball.shoot_percent * 100, ball.rageShot.IsActivated);
        OnlyPenalty(isPenalty);
        if (isPenalty)
        {
            return false;
        }

        value = points;
        title.Tint = isRage ? vimorRageShotTitleColor : defaultTitleColor;
        if (value == 0)
        {
            Hide();
        }

        return true;
    }

    public void OnlyPenalty(bool flag)
    {
        percent.Active = !flag;
        if (flag && Ball.Current is { nomark_shoot: true, wideopen_shoot: false })
        {
            Shooter?.effect.Play("uiState_Penalty");
        }
    }

    public void ChangeSpriteColor()
    {
        foreach (Label glyph in spriteRenderers)
        {
            glyph.Tint = value >= 0 ? positiveColor : negativeColor;
        }
    }

    public void UpdateNumberSprite(float number)
    {
        sign.Text = plusMinus[number >= 0 ? 0 : 1];
        float scale = MathF.Pow(10, ceilingPointNumber);
        float rounded = MathF.Round(MathF.Min(MathF.Abs(number), Largest) * scale) / scale;
        int whole = (int)rounded;
        SetSprites(digitSprites, whole, true, rounded > 0 ? 0 : -1);
        int decimals = (int)MathF.Round((rounded - whole) * MathF.Pow(10, decimalNumberSprites.Length));
        SetSprites(decimalNumberSprites, decimals, false, -1);
    }

    /// <summary>
    /// Writes a number from its last digit on; leading zeros up to a place, or by the flag without one.
    /// </summary>
    public void SetSprites(Label[] displays, int number, bool ignoreZero, int startDigitIfZero)
    {
        for (int i = 0; i < displays.Length; i++, number /= 10)
        {
            displays[i].Object.Active = number != 0 || !(startDigitIfZero < 0 ? ignoreZero : startDigitIfZero < i);
            displays[i].Text = sprites[number % 10];
        }
    }

    public void AnimationEnd()
    {
        value = isDebug ? value : 0;
        Hide();
    }

    protected override void OnCreated()
    {
        spriteRenderers = subtitle.GetAllInChildren<Label>(inactiveToo: true);
        defaultTitleColor = title.Tint;
    }

    protected override void OnEnabled()
    {
        if (Ball.Instance is null && !isDebug)
        {
            Hide();
        }
        else if (Ball.Instance is null || Initialize())
        {
            ChangeSpriteColor();
            UpdateNumberSprite(value);
        }
    }

    private void Hide() => Object.Parent?.Active = false;
}
