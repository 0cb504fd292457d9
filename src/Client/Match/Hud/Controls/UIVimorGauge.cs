using Sideline;

namespace Zanra;

/// <summary>
/// The ring around the special-move button, which fills with the gauge. Its sprites are colours by name.
/// </summary>
public partial class UIVimorGauge : Component
{
    public const float MIN = 0;
    public const float MAX = 1;

    /// <summary>The ring's colour while the gauge cannot pay for the move.</summary>
    [Names(NameKind.Colour)] public string disabledColor = "lilac";

    [Names(NameKind.Colour)] public string enabledSprite = "sun";
    [Names(NameKind.Colour)] public string fullSprite = "ember";
    [Names(NameKind.Colour)] public string pressedSprite = "cream";

    public DrawingView? backgroundImage;
    public Drawing? defaultBackgroundSprite;
    public Drawing? pressedBackgroundSprite;
    public bool isButtonPressed;

    /// <summary>The ring moves in so many steps, for each one paints it anew.</summary>
    private const float Steps = 200;

    private Gauge? image;
    private string defaultSprite = "";
    private Character? character;
    private bool vimorEnabled;

    private Vimor? vimor => character.OrNull()?.skill.vimor;

    public void Initialize(Character? shown)
    {
        SetDelegate(false);
        character = shown;
        SetDelegate(true);
        OnVimorReady(vimor?.ready ?? false);
    }

    public void OnVimorButtonDown()
    {
        isButtonPressed = true;
        SetSprite();
    }

    public void OnVimorButtonUp()
    {
        isButtonPressed = false;
        SetSprite();
    }

    public void ChangeSprite(string sprite) => image.OrNull()?.Tint = sprite;

    protected override void OnCreated()
    {
        image = Get<Gauge>();
        image?.Value = MIN;
        defaultSprite = image?.Tint ?? "";
    }

    protected override void OnFrame()
    {
        if (vimor is { } gauge)
        {
            image?.Value = MathF.Floor(gauge.inverseLerped * Steps) / Steps;
        }
    }

    private void SetDelegate(bool subscribe)
    {
        if (vimor is not { } gauge)
        {
            return;
        }

        if (subscribe)
        {
            gauge.onVimorGaugeChanged += OnVimorGaugeChanged;
            gauge.onVimorConsumableChanged += OnVimorConsumableChanged;
            gauge.onVimorReady += OnVimorReady;
        }
        else
        {
            gauge.onVimorGaugeChanged -= OnVimorGaugeChanged;
            gauge.onVimorConsumableChanged -= OnVimorConsumableChanged;
            gauge.onVimorReady -= OnVimorReady;
        }
    }

    private void OnVimorReady(bool ready)
    {
        vimorEnabled = ready;
        SetSprite();
    }

    private void OnVimorGaugeChanged(float delta) => SetSprite();

    private void OnVimorConsumableChanged(bool consumable) => SetSprite();

    private void SetSprite()
    {
        backgroundImage.OrNull()?.Drawing = isButtonPressed ? pressedBackgroundSprite : defaultBackgroundSprite;
        ChangeSprite(vimor switch
        {
            null or { consumable: false } => disabledColor,
            _ when isButtonPressed => pressedSprite,
            _ when vimorEnabled => enabledSprite,
            { isFull: true } => fullSprite,
            _ => defaultSprite,
        });
    }
}
