/// <summary>All players of the game, for what must hold for each of their special moves.</summary>
internal static class Everybody
{
    private const int ToAMatch = 6;

    public static int[] All
    {
        get
        {
            using GameProcess game = new();
            return [.. VimorTable.GetRowList().Select(row => row.characterID).Distinct()];
        }
    }

    /// <summary>Six to a match. Some of the last match are in the one before, too.</summary>
    public static TheoryData<int[]> Sixes
    {
        get
        {
            int[] all = All;
            TheoryData<int[]> sixes = [];
            for (int end = ToAMatch; end < all.Length + ToAMatch; end += ToAMatch)
            {
                int last = Math.Min(end, all.Length);
                sixes.Add(all[(last - ToAMatch)..last]);
            }

            return sixes;
        }
    }
}
