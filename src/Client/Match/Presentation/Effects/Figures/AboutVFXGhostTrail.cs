/*
 * Takes a frozen copy of the figure at intervals while openGhostTrail is set, then ages, fades and
 * draws the copies late in each frame. Closing the trail only ends the taking; copies already
 * there fade out as usual. Paint changes the material that later copies take their colours from,
 * so those already taken keep theirs. Faded copies wait in a stack and are used again before a new
 * one is made.
 */
using Sideline;
using Zanra;

/// <summary>Leaves fading copies of the figure on its object, while a special move runs.</summary>
public sealed partial class AboutVFXGhostTrail : Component
{
    private const string MaterialPath = "Assets/ZanraGame/Effects/Work/AboutVFXGhostTrail.mat";

    public bool openGhostTrail;

    /// <summary>The colours of the next copies.</summary>
    public Material? ghostMaterial;

    /// <summary>Seconds between two copies.</summary>
    public float intervalTime = 0.05f;

    /// <summary>Seconds for which a copy is whole.</summary>
    public float lifeTime = 0.05f;

    /// <summary>Seconds that it then takes to fade.</summary>
    public float fadeTime = 0.1f;

    private readonly List<AboutVFXGhostItem> ghostList = [];
    private readonly Stack<AboutVFXGhostItem> _faded = [];
    private float updateTime;
    private Figure? skinnedMesh;

    /// <summary>Takes the colours of a special move; other actions keep what there is.</summary>
    public void Paint(CharacterBehaviour.ID id)
    {
        switch (id)
        {
            case CharacterBehaviour.ID.VimorDoubleClutch:
                Paint("#0040ff", "#203040", 8f);
                break;
            case CharacterBehaviour.ID.OverdribbleAndDunk:
                Paint("#808000", "#003030", 1f);
                break;
            case CharacterBehaviour.ID.BackRollTurn or CharacterBehaviour.ID.VimorDash:
                Paint("#a22080", "#203080", 1f);
                break;
            case CharacterBehaviour.ID.VimorSpinMove:
                Paint("#a22080", "#203080", 8f);
                break;
        }
    }

    protected override void OnCreated()
    {
        ghostMaterial = AssetBundleLoader.LoadAsset<Material>(MaterialPath);
        skinnedMesh = Get<Figure>();
    }

    protected override void OnDisabled()
    {
        foreach (AboutVFXGhostItem ghost in ghostList)
        {
            ghost.Image.IsShown = false;
        }
    }

    protected override void OnLateFrame()
    {
        // The timer runs only while the trail is open, and what exceeds the interval is dropped:
        // at 0.02 seconds a frame, an interval of 0.05 gives a copy every third frame.
        if (openGhostTrail && (updateTime += Time.Delta) >= intervalTime)
        {
            updateTime = 0;
            CreateGhostItem();
        }

        FadeGhostItem();
        DrawGhostItem();
    }

    /// <summary>The colours are those of a glow, so even the weakest is twice as bright as it is written.</summary>
    private static Color Glowing(string colour, float power, float alpha)
    {
        Color plain = Color.Parse(colour);
        // Power 1 doubles each channel and power 8 multiplies it by about 3.83, capped at 1: the
        // 0.502 red of "#808000" becomes 1.
        float gain = 1 + MathF.Sqrt(power);
        return new Color(
            MathF.Min(plain.Red * gain, 1), MathF.Min(plain.Green * gain, 1), MathF.Min(plain.Blue * gain, 1), alpha);
    }

    private void Paint(string rim, string inner, float power)
    {
        if (ghostMaterial is { } before)
        {
            // Makes a changed copy, so the loaded material itself keeps its colours; the alphas
            // are carried over.
            ghostMaterial = before with
            {
                Rim = Glowing(rim, power, before.Rim.Alpha),
                Tint = Glowing(inner, power, before.Tint.Alpha),
            };
        }
    }

    private void CreateGhostItem()
    {
        if (skinnedMesh is null || ghostMaterial is null)
        {
            return;
        }

        // A used copy still holds its old age and fade, so both go back to zero, or it would
        // vanish at once.
        AboutVFXGhostItem ghost = _faded.Count > 0 ? _faded.Pop() : new AboutVFXGhostItem(new Afterimage(skinnedMesh));
        (ghost.Age, ghost.FadeLerp) = (0, 0);
        (ghost.Image.Color, ghost.Image.Rim) = (ghostMaterial.Tint, ghostMaterial.Rim);
        ghost.Image.Freeze();
        ghostList.Add(ghost);
    }

    private void FadeGhostItem()
    {
        // Runs backwards because RemoveAt shifts the items behind the removed one.
        for (int i = ghostList.Count - 1; i >= 0; i--)
        {
            AboutVFXGhostItem ghost = ghostList[i];
            // Fading starts only once the age has passed lifeTime. With a fadeTime of 0.1 and
            // frames of 0.04 seconds, FadeLerp goes 0.4, 0.8, 1.2, and the third step removes the
            // copy.
            if (ghost.Age > lifeTime && (ghost.FadeLerp += Time.Delta / fadeTime) > 1)
            {
                ghost.Image.IsShown = false;
                ghostList.RemoveAt(i);
                _faded.Push(ghost);
            }
        }
    }

    private void DrawGhostItem()
    {
        foreach (AboutVFXGhostItem ghost in ghostList)
        {
            ghost.Age += Time.Delta;
            ghost.Image.Opacity = ghost.Alpha;
            // Set every frame, which also brings back the copies that OnDisabled has hidden but
            // left in the list.
            ghost.Image.IsShown = true;
        }
    }
}
