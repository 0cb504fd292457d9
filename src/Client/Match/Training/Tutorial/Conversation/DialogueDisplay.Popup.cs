using System.Globalization;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>The picture that pops up beside a line, and the card of what the player is given.</content>
public sealed partial class DialogueDisplay
{
    public const string POST_CHARACTER_NAME = "playername_{0}";
    public const string POST_SKILL_NAME = "SKILLNAME{0}";
    public const string POST_SKILL_DESC = "SKILLDESC{0}";
    public const string PATH_SKILL_IMAGE = "Assets/ZanraLobby/Res/UnpackedImages/SkillIcon/Skill_{0}.png";

    public SceneObject nodePopup = null!;

    /// <summary>How large the popup is.</summary>
    public Vector3 rewardSize = Vector3.One;

    public DrawingView img_step = null!;

    /// <summary>The card, and on it what one kind of reward needs.</summary>
    public SceneObject obj_reward = null!;
    public SceneObject rewardCoin = null!;
    public SceneObject rewardCharacter = null!;
    public SceneObject rewardExp = null!;
    public SceneObject rewardItem = null!;

    /// <summary>How many coins there are.</summary>
    public Label popupText = null!;

    /// <summary>How much experience there is.</summary>
    public Label? experienceText;

    /// <summary>Sparkles around what is given.</summary>
    public SceneObject particleGroup = null!;

    public DrawingView img_characterIcon = null!;
    public DrawingView img_characterposition = null!;
    public DrawingView img_vimorSkill = null!;
    public Label txt_characterName = null!;
    public Label txt_vimorName = null!;
    public Label txt_vimorDes = null!;

    private const string Gift = "Gift";
    private const string PositionPath = "assets/zanrashare/images/common/metalui/position_{0}.png";

    private Drawing? sprite;

    private void ShowPopup(DNode line)
    {
        bool isSame = sprite is not null && sprite.Name == line.nodePopup;
        sprite = IsGone(line) ? null : dialogueManager.GetPopup(line.nodePopup);
        nodePopup.Active = sprite is not null;
        if (sprite is null)
        {
            return;
        }

        bool isGift = sprite.Name.Contains(Gift, StringComparison.Ordinal);
        if (!isSame)
        {
            TutorialSFXController sounds = Sounds;
            sounds.Play(
                isGift ? sounds.audioSources.others : sounds.audioSources.popup,
                isGift ? sounds.audioClips.rewards.ElementAtOrDefault(1) : sounds.audioClips.popup);
        }

        nodePopup.Transform.LocalScale = rewardSize;
        img_step.Drawing = sprite;
        RewardData? reward = line.nodeStep is null ? null : Claim(int.Parse(line.nodeStep, CultureInfo.InvariantCulture));
        bool hasCard = isGift && reward is { RewardValue: not 0 };
        img_step.Object.Active = !hasCard;
        obj_reward.Active = hasCard;
        particleGroup.Active = line.nodeStep is not null;
        if (hasCard)
        {
            ShowCard(reward!);
        }
    }

    /// <summary>Whether a line shows a gift that the player had when he first heard it.</summary>
    private static bool IsGone(DNode line)
        => line is { nodePopup: { } picture, nodeStep: { } step }
            && picture.Contains(Gift, StringComparison.Ordinal)
            && InGameGuideRewardInterface.IfReceiveRewardByStep(int.Parse(step, CultureInfo.InvariantCulture));

    /// <summary>Asks for the reward of a step, unless the player has had it.</summary>
    /// <returns>What it begins with, or none.</returns>
    private RewardData? Claim(int step)
    {
        nodePopup.Get<Animator>()?.SetTrigger("Pop");
        if (!InGameGuideRewardInterface.IfReceiveRewardByStep(step))
        {
            InGameGuideRewardInterface.AddRewardByStep(step);
        }

        return InGameGuideRewardInterface.GetRewardByStep(step)?[0];
    }

    private void ShowCard(RewardData reward)
    {
        rewardCoin.Active = reward.RewardType == REWARDTYPE.COIN;
        rewardCharacter.Active = reward.RewardType == REWARDTYPE.CHARACTER;
        rewardExp.Active = reward.RewardType == REWARDTYPE.USEREXP;
        rewardItem.Active = reward.RewardType == REWARDTYPE.ITEM;
        popupText.Text = $"{reward.RewardValue}";
        experienceText?.Text = $"{reward.RewardValue} {Localization.Localize("SHOPINFO26")}";
        if (rewardCharacter.Active && CharacterDataManager.instance.GetCharacterDataByID(reward.RewardKey) is { } character)
        {
            Introduce(character);
        }
    }

    /// <summary>Shows who joins the player, and the move that he brings along.</summary>
    private void Introduce(CharacterData character)
    {
        int id = character.characterID;
        string position = string.Format(PositionPath, character.position.ToLowerInvariant());
        txt_characterName.Text = Localization.Localize(string.Format(POST_CHARACTER_NAME, id));

        // Who says it himself stands beside the card already.
        bool isSpeaking = nodeTitle.Text == txt_characterName.Text;
        AssetBundleLoader.LoadSprite(isSpeaking ? position : Utile.PortraitOf(id), img_characterIcon);
        AssetBundleLoader.LoadSprite(position, img_characterposition);
        img_characterposition.Object.Active = !isSpeaking;
        if (VimorTable.Find_characterID(id) is { charBehavID: int move })
        {
            AssetBundleLoader.LoadSprite(string.Format(PATH_SKILL_IMAGE, move), img_vimorSkill);
            txt_vimorName.Text = Localization.Localize(string.Format(POST_SKILL_NAME, move));
            string words = Localization.Localize(string.Format(POST_SKILL_DESC, move));
            txt_vimorDes.Text = CommonFunc.ReadStringHandle(words[(words.IndexOf('*') + 1)..]);
        }
    }
}
