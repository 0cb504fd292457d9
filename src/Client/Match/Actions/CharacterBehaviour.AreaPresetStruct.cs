using System.Globalization;

namespace Zanra;

/// <content>The court area of an action.</content>
public abstract partial class CharacterBehaviour
{
    /// <summary>
    /// Where an action may be used, in metres and degrees on the court plane. A limit of 0 is not tested.
    /// </summary>
    public struct AreaPresetStruct
    {
        public float minX;
        public float maxX;
        public float minZ;
        public float maxZ;

        /// <summary>Test the side of the three-point line.</summary>
        public bool useThreePointLine;

        /// <summary>The largest distance from the line on the required side.</summary>
        public float distanceThreePointLine;

        /// <summary>The required side.</summary>
        public bool insideThreePointLine;

        /// <summary>The other side will do as well where the way to the rim agrees.</summary>
        public bool othersideThreePointLine;

        /// <summary>The smallest distance from the rim.</summary>
        public float exceptDistanceFromRim;

        /// <summary>The largest distance from the rim.</summary>
        public float permittedDistanceFromRim;

        /// <summary>A preset was found. Without one no place is right.</summary>
        public bool isInitialized;

        /// <summary>Where the middle of the sector points, seen from the rim.</summary>
        public float arcBegin;

        /// <summary>The full opening of the sector.</summary>
        public float arcAngle;

        public float minRadius;
        public float maxRadius;

        /// <summary>The sector is where the action may be used; otherwise it is where it may not.</summary>
        public bool exclude;

        /// <summary>Finds the preset of an action; without one nothing is initialized.</summary>
        public AreaPresetStruct(ID id)
        {
            if (SkillAreaPresetTable.Find_index(PlaceInTable(id)) is not { } row)
            {
                return;
            }

            minX = row.minX;
            maxX = row.maxX;
            minZ = row.minZ;
            maxZ = row.maxZ;
            useThreePointLine = row.useThreePointLine;
            distanceThreePointLine = row.distanceThreePointLine;
            insideThreePointLine = row.insideThreePointLine;
            othersideThreePointLine = row.othersideThreePointLine;
            exceptDistanceFromRim = row.exceptDistanceFromRim;
            permittedDistanceFromRim = row.permittedDistanceFromRim;
            arcBegin = row.arcBegin;
            arcAngle = row.arcAngle;
            minRadius = row.minRadius;
            maxRadius = row.maxRadius;
            exclude = row.exclude;
            isInitialized = true;
        }

        /// <summary>There is a sector to test.</summary>
        public readonly bool hasSector => (minRadius != 0 && maxRadius != 0) || (arcBegin != 0 && arcAngle != 0);

        /// <summary>
        /// The place of the first preset that lists an action, by which the presets are numbered; -1 for none.
        /// </summary>
        private static int PlaceInTable(ID id)
            => SkillAreaPresetTable.GetRowList()?.FindIndex(row => Lists(row.characterBehaviour, id)) ?? -1;

        private static bool Lists(string actions, ID id)
        {
            foreach (Range piece in actions.AsSpan().Split(';'))
            {
                ReadOnlySpan<char> text = actions.AsSpan(piece);
                if (!text.IsEmpty && int.Parse(text, CultureInfo.InvariantCulture) == (int)id)
                {
                    return true;
                }
            }

            return false;
        }
    }
}
