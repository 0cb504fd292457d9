/// <summary>Where an effect hangs on a model in the lobby.</summary>
public sealed class OutEffectData
{
    public string bone = "";
    public int model_id;
}
