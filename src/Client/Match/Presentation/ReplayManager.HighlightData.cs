namespace Zanra;

/// <content>What a highlight is made of.</content>
public partial class ReplayManager
{
    public partial class HighlightData
    {
        /// <summary>One clip, in times of the match clock.</summary>
        public partial class Section
        {
            public HighlightSectionType type;
            public float startTime;
            public float endTime;

            /// <summary>The ID of the player whom the clip shows.</summary>
            public uint charID;

            /// <summary>The action that the clip shows.</summary>
            public CharacterState charState = null!;

            /// <summary>Which pair of cameras films the clip; -1 until it is first shown.</summary>
            public int cameraIndex = -1;
        }
    }
}
