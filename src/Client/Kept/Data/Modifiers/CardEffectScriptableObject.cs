using Sideline;

/// <summary>Cards chosen in an asset of its own. The match takes them from the roster.</summary>
public class CardEffectScriptableObject : IAsset
{
    public bool use;
    public List<CardEffect> cardEffectList = [];

    public struct CardEffect
    {
        public uint id;
        public bool isMain;
        public uint level;
    }
}
