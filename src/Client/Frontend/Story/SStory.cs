/// <summary>How far the account has come in a chapter, as the back end says.</summary>
public sealed class SStory
{
    public int map = 1;

    /// <summary>The chapter's number on its map.</summary>
    public int part;

    /// <summary>The chapter's number among all.</summary>
    public int serverpart;

    /// <summary>The stages that are cleared.</summary>
    public List<SStory_Stage> stagelist = [];

    /// <summary>The rewards for stars that are taken.</summary>
    public List<receiveStart> receiveStarList = [];

    /// <summary>Whether the reward for so many stars is taken.</summary>
    public bool IsContainStar(int star) => receiveStarList.Exists(taken => taken.star == star);

    public int FinishCount() => stagelist.Count;

    /// <summary>A cleared stage with its stars.</summary>
    public sealed class SStory_Stage(int ID = -1, int star = -1)
    {
        public int ID = ID;
        public int star = star;

        /// <summary>Which of its tasks the stars are for, from 0.</summary>
        public List<int> Tasks { get; init; } = [];
    }

    /// <summary>A reward that is taken, by the stars that it needs.</summary>
    public sealed class receiveStart(int star = 0)
    {
        public int star = star;
    }
}
