/*
 * Builds a playable character from a roster record. Initialize copies the identity first, since
 * the body, the table rows and the scale all hang on modelIndex, then registers the actions and
 * sets up skills, signs, sound, effects and buffs. The hand-off record, found by nickname, adds
 * the guild name and can influence the position. OnDestroyed gives back the static user ID.
 */
using Sideline;

namespace Zanra;

/// <content>Making a player out of his record in the roster.</content>
public sealed partial class Character
{
    /// <summary>
    /// The trophy by which the cheerleaders' manager knows whom to send with him; 0 for nobody.
    /// </summary>
    public uint cheerLeaderID => charInfo is null ? 0 : GetLobby2GameCharInfo(charInfo.nickName)?.team_trophy ?? 0;

    /// <summary>A player's entry in the hand-off record, or none.</summary>
    public static ZanraLobby2Game.CharacterInfo? GetLobby2GameCharInfo(string? nickName)
        => ZanraLobby2Game.Instance.characters.Find(each => each.nickName == nickName);

    /// <summary>
    /// A missing mark, sound or helper doesn't stop the set-up: the rest still runs, and the result
    /// is false at the end.
    /// </summary>
    public bool Initialize(CharacterInfo info)
    {
        ZanraLobby2Game.CharacterInfo? entry = GetLobby2GameCharInfo(info.nickName);
        TakeIdentity(info, entry);
        ApplyModelToCharacter(this, modelIndex);
        characterid = CharacterTable.Find_id(modelIndex)?.characterid ?? 0;
        // Statistics that exist already are kept; otherwise single play starts them without the
        // roster's record.
        _stat ??= GameModeHelper.singlePlay ? new CharacterStatistic(this) : new CharacterStatistic(this, info);
        effect.OrNull()?.Initialize();
        if (info.position is { } place)
        {
            positioner.ResetPosition(place, info.yaw);
        }

        RegisterActions();
        skill.Initialize(info);
        bool hasMark = InstantiateCharacterMark();
        ConstructSyncExceptionAnims();
        invincible = default;
        ui = Hud?.AddUICharacter(this);
        uiObject = Manager?.uiObjController.OrNull()?.Initialize(this);
        foreach (ModelEffectTable.Row row in ModelEffectTable.FindAll_modexIndex(modelIndex))
        {
            effect.OrNull()?.Play(row.effectName);
        }

        bool hasSound = sound != null && sound.Initialize();
        bool hasHelper = helper.Initialize(info);
        if (CharacterTable.Find_id(modelIndex) is { } body)
        {
            // A scale of 0 or less in the table counts as 1, so the body can't vanish or turn
            // inside out.
            m_fCharacterScale = body.InGameScale > 0f ? body.InGameScale : 1f;
            Transform.LocalScale = new(m_fCharacterScale);
        }

        Cheerleaders?.SetCheerLeader(this);
        foreach (uint drug in info.drug_list)
        {
            InitializeFX((int)drug);
        }

        if (buffSystem != null)
        {
            buffSystem.Initialize(this);
        }

        RemoveAllBuffs();
        cardEffectController = Object.Add<CardEffectController>();
        cardEffectController.Initialize(this, info.card_effect_list);
        defaultRadius = radius;
        return hasMark && hasSound && hasHelper;
    }

    /// <summary>Takes the position that the character table gives him.</summary>
    public bool SetGamePositionWithTable()
    {
        if (table is not { } row)
        {
            return false;
        }

        gamePosition = EnumUtil.SafeParse(row.positionStr, gamePosition, true);
        return true;
    }

    protected override void OnDestroyed()
    {
        // The ID is static and outlives the character, so it goes back to its starting value of 1
        // when the user's own character goes.
        if (charID == userCharID)
        {
            userCharID = 1;
        }
    }

    private void TakeIdentity(CharacterInfo info, ZanraLobby2Game.CharacterInfo? entry)
    {
        charInfo = info;
        uTempID = info.temp_uid;
        uID = info.uid;
        charID = info.charID;
        nickName = info.nickName;
        guildName = entry?.guildName ?? "";
        team = (int)info.team;
        aiProb = info.aiprob ?? new AIProb();
        modelIndex = (int)info.model;
        // The table decides if the record says so, or in single play if there is a hand-off entry.
        // Otherwise the name is carried over from one enum to the other: PG becomes
        // GamePosition.PG, and a name that GamePosition lacks throws.
        bool hasOwnPlace = info.position_type == CharacterInfo.PositionType.USING_TABLE
            || (entry is not null && GameModeHelper.singlePlay);
        // Without a table row the position he has already stays.
        gamePosition = hasOwnPlace
            ? CharacterTable.Find_id(modelIndex)?.position ?? gamePosition
            : Enum.Parse<GamePosition>(info.position_type.ToString());
    }

    /// <summary>
    /// Needs fsm to be set. The first action of an ID wins, in the order of the components.
    /// </summary>
    private void RegisterActions()
    {
        foreach (Component component in fsm!.Components)
        {
            // Two actions of one ID are a mistake in the template. What follows is left alone, as it always was.
            if (component is CharacterBehaviour behaviour && !charBehavs.TryAdd(behaviour.charBehavID, behaviour))
            {
                Log.Warning(
                    $"{Object.Name} has two actions {behaviour.charBehavID}; the second and all after it are ignored.");
                break;
            }
        }
    }
}
