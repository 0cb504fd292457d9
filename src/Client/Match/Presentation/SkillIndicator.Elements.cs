using Sideline;

namespace Zanra;

/// <content>The marks that a character has, from their table.</content>
public partial class SkillIndicator
{
    public const string FBX_PATH = "Assets/ZanraGame/Res/UIResources/Indicators/Mesh/{0}.fbx";
    public const string MAT_PATH = "Assets/ZanraGame/Res/UIResources/Indicators/Material/{0}.mat";
    public const string RIM = "rim";
    public const string COUPLE = "couple";
    public const string MYSELF = "myself";

    /// <summary>
    /// Reads a character's marks. Only the user's player has any, or his team where he plays all of it.
    /// </summary>
    public bool Initialize(Character? owner)
    {
        Object.Active = false;
        currentActionType = Enum.NONE;
        if (owner is not null)
        {
            if (Character.user is { } user
                && (GameModeHelper.isTeamControl ? user.team != owner.team : user != owner))
            {
                return false;
            }

            character?.userDelegate -= OnUserChanged;
            character = owner;
            character.userDelegate += OnUserChanged;
            dictionary.Clear();
            List<(uint CharID, string Function)> events = [];
            foreach (SkillIndicatorTable.Row row in SkillIndicatorTable.FindAll_characterID(owner.characterid))
            {
                Read(row, events);
            }

            isInitialized = true;
            foreach ((uint charID, string function) in events)
            {
                SetDelegate(Character.GetByID(charID), function);
            }
        }

        Listen();
        return owner is not null;
    }

    /// <summary>Whether somebody of the own team, or of the other, is a certain character of the table.</summary>
    public bool IsMember(int characterID, bool team)
        => character is not null
            && Character.GetAllByTeam(team ? character.team : character.opponentTeam)
                .Exists(player => player.characterid == characterID);

    public uint GetActionCharacter(string value) => Named(value)?.charID ?? 0;

    public Transform? GetTarget(string value) => Named(value)?.Transform;

    public Transform? GetParent(string value)
        => value.ToLowerInvariant() == RIM ? Stage.Instance?.rimIndicatorPos : null;

    private Character? Named(string value) => value.ToLowerInvariant() switch
    {
        MYSELF => character,
        COUPLE when character is not null => PartnerOf(character),
        _ => null,
    };

    private static Character? PartnerOf(Character player)
    {
        bool isRunner = player.characterid == Define.COUPLE_RUN_CHARACTER_ID;
        Define.IsCouple(
            player, out Character? partner,
            (uint)(isRunner ? Define.VIMOR_LIFT_DUNK_CHARACTER_ID : Define.COUPLE_RUN_CHARACTER_ID));
        return partner;
    }

    private void Read(SkillIndicatorTable.Row row, List<(uint CharID, string Function)> events)
    {
        if (row.meshFileName.Length == 0
            || AssetBundleLoader.LoadPrefab(string.Format(FBX_PATH, row.meshFileName)) is not { } mesh)
        {
            return;
        }

        Enum cause = row.causedBy.Convert<Enum>();
        uint actionCharID = GetActionCharacter(row.actionCharacter);
        uint ballOwnerCharID = GetActionCharacter(row.ballOwner);
        if (dictionary.ContainsKey(cause) || actionCharID == 0 || ballOwnerCharID == 0
            || (row.teamCharacterID > 0 && !IsMember(row.teamCharacterID, true))
            || (row.opposingTeamCharacterID > 0 && !IsMember(row.opposingTeamCharacterID, false)))
        {
            return;
        }

        if (GetParent(row.parent) is { } parent && GetTarget(row.target) is { } target)
        {
            string move = row.currentVimorCharBehavID;
            dictionary[cause] = new Element(
                move.Length == 0 ? CharacterBehaviour.ID.None : move.Convert<CharacterBehaviour.ID>(),
                new MeshStruct(
                    mesh, AssetBundleLoader.LoadAsset<Material>(string.Format(MAT_PATH, row.materialFileName))),
                parent,
                target,
                row.ballBehaviourID.Split<BallBehaviour.ID>(StringUtil.CsvSeparator),
                ballOwnerCharID,
                row.gameBehaviourID.Split<GameBehaviour.ID>(StringUtil.CsvSeparator),
                actionCharID,
                row.actionFunction);
        }

        if (cause == Enum.ACTION && !events.Contains((actionCharID, row.actionFunction)))
        {
            events.Add((actionCharID, row.actionFunction));
        }
    }

    private void Listen()
    {
        Ball.Instance?.stateChangedDelegate -= OnBallStateChanged;
        Ball.Instance?.stateChangedDelegate += OnBallStateChanged;
        GameManager.Instance?.stateChangedDelegate -= OnGameStateChanged;
        GameManager.Instance?.stateChangedDelegate += OnGameStateChanged;
        UIInMatchOptions? options = GameManager.Instance?.ui.OrNull()?.option.OrNull();
        options?.onOptionChangedDelegate -= OnOptionChanged;
        options?.onOptionChangedDelegate += OnOptionChanged;
    }

    /// <summary>
    /// What a mark looks like: an object with a patch that reaches along its y axis, and that patch's colour.
    /// </summary>
    public readonly record struct MeshStruct(Template mesh, Material? material);

    /// <summary>One of the marks.</summary>
    /// <param name="charBehavID">The special move that must be the active one; none for any.</param>
    /// <param name="meshStruct">What it looks like.</param>
    /// <param name="parent">Where it lies.</param>
    /// <param name="target">The player whom it is turned to.</param>
    /// <param name="ballBehavIDs">It shows while the ball does one of these.</param>
    /// <param name="ballOwnerCharID">Who must hold the ball.</param>
    /// <param name="gameBehavIDs">It shows while the game is in one of these.</param>
    /// <param name="actionCharID">Whose gauge switches it.</param>
    /// <param name="actionFunction">Which event of that gauge.</param>
    public sealed record Element(
        CharacterBehaviour.ID charBehavID,
        MeshStruct meshStruct,
        Transform parent,
        Transform target,
        BallBehaviour.ID[] ballBehavIDs,
        uint ballOwnerCharID,
        GameBehaviour.ID[] gameBehavIDs,
        uint actionCharID,
        string actionFunction)
    {
        /// <summary>Its cause last asked for it to be shown.</summary>
        public bool isOn { get; set; }
    }
}
