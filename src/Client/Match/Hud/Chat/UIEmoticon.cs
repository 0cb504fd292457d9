using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Shows emoticons and calls for the ball over the players' heads, one a player.</summary>
public sealed partial class UIEmoticon : Component
{
    /// <summary>What every emoticon is made from; it stays hidden.</summary>
    public UICharacterEmoticon? Emoticon;

    public string PassIconName = "";
    public int DefaultIconSize = 40;
    public int PassIconSize = 65;

    /// <summary>Seconds for which an emoticon is shown.</summary>
    public float duration = 1.5f;

    public OffsetGroup[] offsetGroups = [];

    private readonly Dictionary<string, Vector3> offsetDictionary = [];
    private readonly Dictionary<uint, SceneObject> EmoticonList = [];

    public static Drawing? PictureOf(string name)
        => AssetBundleLoader.LoadSprite($"Assets/ZanraGame/Res/UIResources/Emotion/{name}.png");

    /// <summary>
    /// An emoticon takes the place of whatever is shown over the player; a call for the ball does not.
    /// </summary>
    public void SetEmoticon(Character character, string iconName, bool isPass)
    {
        if (ReplayManager.isReplayingMode || Emoticon is null)
        {
            return;
        }

        if (EmoticonList.GetValueOrDefault(character.charID).OrNull() is { } shown)
        {
            if (isPass && shown.Active)
            {
                return;
            }

            shown.DestroyNow();
        }

        (string name, int size) = isPass ? (PassIconName, PassIconSize) : (iconName, DefaultIconSize);
        UICharacterEmoticon copy = Emoticon.CopyUnder(Emoticon.Object.Parent);
        copy.SetCharacter(character, name, size);
        copy.duration = duration;
        copy.offset = offsetDictionary.GetValueOrDefault(name, copy.offset);
        copy.Object.Active = true;
        copy.Object.Destroy(duration);
        EmoticonList[character.charID] = copy.Object;
    }

    protected override void OnCreated()
    {
        foreach (OffsetGroup group in offsetGroups)
        {
            offsetDictionary.Add(group.iconName, group.positionOffset);
        }
    }

    /// <summary>How far from the head one picture floats, in metres.</summary>
    [TemplateRecord]
    public sealed class OffsetGroup
    {
        public string iconName = "";
        public Vector3 positionOffset;
    }
}
