using Event = Zanra.CharacterAnimation.Event;

namespace Zanra;

/// <content>What an inventory holds.</content>
public sealed partial class AnimationInventory
{
    /// <summary>One animation with the events that its action needs.</summary>
    public sealed class Item
    {
        public bool isLeft = true;

        /// <summary>The style that brought it; 0 for the action's own.</summary>
        public uint vimorStyle;

        public string name = "";
        public Event? ballOut;
        public Event? ballIn;
        public Event? cancel;
        public Event? rimOut;
        public Event? secondblock;
        public Event? jump;
        public Event? penetration;
    }

    /// <summary>The animations of one category.</summary>
    public sealed class ItemList
    {
        /// <summary>Which animation comes now.</summary>
        public int m_nCurIndex;

        public string category = "";
        public readonly List<Item> list = [];
        public readonly List<Item> leftList = [];
        public readonly List<Item> nonLeftList = [];
    }
}
