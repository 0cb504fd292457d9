namespace Zanra;

/// <content>What a highlight is made of.</content>
public partial class ReplayManager
{
    /// <summary>Something that a player did and that a highlight may show.</summary>
    public struct HighlightMomentData
    {
        public HighlightSectionType sectionType;
        public uint turn;
        public uint charID;

        /// <summary>When it happened, on the match clock.</summary>
        public float time;

        public CharacterState charState;

        /// <summary>This copy has been chosen for a highlight.</summary>
        public bool isAssigned;
    }

    /// <summary>The highlight that is being shown, and how far it has come.</summary>
    public partial class HighlightData
    {
        /// <summary>The clips in the order in which they are shown.</summary>
        public readonly List<Section> Sections = [];

        public bool canPlay;

        /// <summary>A clip has been set up and runs.</summary>
        public bool sectionStart;

        /// <summary>The slow motion of the last clip has begun.</summary>
        public bool isFinalCameraOn;

        /// <summary>The ID of the match's best player; 0 in a saved highlight.</summary>
        public uint mvpID;

        public int currentSectionIndex = -1;

        /// <summary>The last clip has come to its end in this pass.</summary>
        public bool isAllPlayed;

        /// <summary>There is a clip that is long enough to be shown.</summary>
        public bool isLongEnough => Sections.Exists(section => section.isLongEnough);

        public bool isSectionPlaying => currentSectionIndex >= 0 && currentSectionIndex < Sections.Count;

        public bool isLastSectionPlaying => isSectionPlaying && currentSectionIndex == Sections.Count - 1;

        public float totalDuration => Sections.Sum(section => section.duration);

        public bool IsInCurrentSection(float time)
            => isSectionPlaying
                && Sections[currentSectionIndex].startTime <= time && time <= Sections[currentSectionIndex].endTime;

        /// <summary>One clip, in times of the match clock. Its fields are stored in this order.</summary>
        public partial class Section
        {
            private const float ShortestDuration = 1;

            public HighlightSectionType type;
            public float startTime;
            public float endTime;

            /// <summary>The ID of the player whom the clip shows.</summary>
            public uint charID;

            /// <summary>The action that the clip shows.</summary>
            public CharacterState charState = null!;

            /// <summary>Which pair of cameras films the clip; -1 until it is first shown.</summary>
            public int cameraIndex = -1;

            public bool isLongEnough => duration >= ShortestDuration;

            public float duration => MathF.Max(0, endTime - startTime);
        }
    }
}
