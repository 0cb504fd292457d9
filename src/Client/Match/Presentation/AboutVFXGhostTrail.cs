using Sideline;
using Zanra;

/// <summary>The fading copies that a special move leaves behind.</summary>
[StandIn("Special moves leave no fading copies: only their colours are chosen.")]
public partial class AboutVFXGhostTrail : Component
{
    public bool openGhostTrail;

    /// <summary>The colour at the edges of the copies.</summary>
    public Color RimColor;

    public Color InnerColor;

    /// <summary>How strongly the copies glow.</summary>
    public float AllPower = 1f;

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

    private void Paint(string rim, string inner, float power)
    {
        RimColor = Color.Parse(rim);
        InnerColor = Color.Parse(inner);
        AllPower = power;
    }
}
