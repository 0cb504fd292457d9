using Tables;

/// <summary>The phrases that players send each other.</summary>
[Table("assets/zanragame/res/tables/chatting.csv")]
public static partial class ChattingTable
{
    public sealed class Row
    {
        [Key] public int index;
        [TextKey] public string chattingKey = "";
        public bool team;
        public bool isBubbleAnimated;
        public bool isListAnimated;
        public bool hasSentByUser;
    }
}
