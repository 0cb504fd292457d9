/*
 * Turns the roster of a match into registered, wired and dressed players. Initialize runs
 * InitializeCoroutine straight through to its end: it calls Create for the entries that aren't
 * observers, then makes several passes over the finished players whose order matters, and sets
 * isComplete near the end. Create copies the prefab, wires it, initializes it and files it through
 * Add. CreateAI brings in one training opponent through the same Create, but initializes his
 * behaviours itself, because those passes don't run for him.
 */
using Sideline;

namespace Zanra;

/// <content>Making the players of a match.</content>
public sealed partial class CharacterManager
{
    /// <summary>Builds the roster. It is whole when this returns.</summary>
    public void Initialize(CharacterInfos infos)
    {
        Object.Active = true;
        isMarkEnabled = GlobalConfigureManager.SHOW_MARKS;
        InitializeCoroutine(infos);
    }

    public void InitializeCoroutine(CharacterInfos infos)
    {
        foreach (CharacterInfo info in infos.charInfos)
        {
            if (info.connectlevel != CharacterConnectLevel.OBSERVER)
            {
                Create(info);
            }
            else if (IsOwnAccount(info))
            {
                m_uMyObserverUID = info.charID;
                GameManager.Current.m_bMyObserverMode = true;
            }
        }

        foreach (Character character in allCharacters)
        {
            character.InitializeSkillIndicator();
            // Must come before TellSidesApart, which may replace this with grayScale for
            // opponents; the other way round the grey would be overwritten.
            character.shader = defaultShader;
            character.InitializeCharacterBehaviours(false);
            character.mark.OrNull()?.Initialize(character);
            if (GameModeHelper.isTeamControl)
            {
                SetAIControl(character.charID, character.isAI);
            }
        }

        // A pass of its own, so that all players have their behaviours before the first card
        // effect starts.
        foreach (Character character in allCharacters)
        {
            character.cardEffectController.OrNull()?.Initialize();
        }

        // Only now: a card may bring one more action, and its clips.
        GameManager.Current.animationContainer.OrNull()?.ClearAnimationData(true);
        if (!GameManager.Current.m_bMyObserverMode)
        {
            TellSidesApart();
        }

        UIGame? hud = GameManager.Current.ui.OrNull();
        if (!GameModeHelper.isNotMainMode)
        {
            hud?.commons.bulletinBoard?.Initialize();
        }

        ShowCooldowns(hud?.plays.cooldownTime);
        // Goes before AssigneHeightIndex, which sorts the team lists in place, while Spread
        // depends on slots. SF, PF, PG in order of registration gives C, PF, PG; sorted first to
        // PG, SF, PF, it would give PG, SF, C, and another member would play center.
        SetAICharacteristic();
        AssigneHeightIndex();
        isComplete = true;
        // Watch has stored the ID while the players were still being made; only now can the target
        // be looked up and the camera and AI signs follow him.
        if (GameManager.Current.m_bMyObserverMode && m_uObserverTargetID != 0)
        {
            SetObserverTarget(m_uObserverTargetID);
        }

        if (Character.Cheerleaders is { } cheerLeaders)
        {
            cheerLeaders.SetPositions();
            cheerLeaders.SetNameTag(true);
        }
    }

    /// <summary>Makes one player and wires him for whoever drives him.</summary>
    public bool Create(CharacterInfo info)
    {
        bool isOwnObserver = info.connectlevel == CharacterConnectLevel.OBSERVER && IsOwnAccount(info);
        if (!isOwnObserver && CharacterTable.Find_id((int)info.model) is null)
        {
            Log.Warning($"{info.nickName} has the body {info.model}, which is in no row of the character table.");
            return false;
        }

        if (!Enum.IsDefined(info.type) || characterPrefab is null)
        {
            Log.Error($"{info.nickName} can't join: nobody knows how to drive a player of type {info.type}.");
            return false;
        }

        // Observer mode is read at this moment, so it has to be on before the watched player is
        // made.
        if (info.type == CharacterType.USER_REMOTE && GameManager.Current.m_bMyObserverMode
            && (int)info.uid == PublicMatchData.watch_uid)
        {
            Watch(info);
        }

        // Wire reads both fields for the name, the controls and the channel, so they are set
        // during the copy.
        Character character = characterPrefab.Copy<Character>(Object, made =>
        {
            made.charType = info.type;
            made.charID = info.charID;
        });
        Wire(character);
        character.Transform.Reset();
        // Comes before Add, which picks the team list by the player's team. A false result goes
        // back to the caller, yet the player is registered and dressed all the same.
        bool isWhole = character.Initialize(info);
        Add(character.charID, character);
        ApplyShader(character, defaultShader);
        if (info.type == CharacterType.AI_REMOTE)
        {
            SetAIControlHeadupDisable(info.charID);
        }

        return isWhole;
    }

    /// <summary>A training opponent.</summary>
    public static Character? CreateAI(uint model, string modelNameKey)
    {
        // The ID follows from the model alone, so two opponents of one model can't be registered
        // together.
        CharacterInfo info = new()
        {
            charID = model + Message.Channel.AI_CHAR_ID_OFFSET,
            type = CharacterType.AI_TRAINING,
            model = model,
            nickName = Localization.Localize(modelNameKey),
            position = new Vec3(),
        };
        SingleplayServer.CopyAIProb(info, null);
        GameManager.Current.animationContainer.ResetCharacterAnimationWithNewBodyShapes(
            [CharacterTable.Find_id((int)model)?.bodyShape ?? ""]);
        // The result isn't looked at; the player is fetched by his ID instead, and the caller gets
        // null if nobody is registered under it.
        Current.Create(info);
        Character? character = Current.Get(info.charID);
        character?.InitializeCharacterBehaviours(false);
        return character;
    }

    /// <summary>Ranks the members of each team by position, guards first.</summary>
    public void AssigneHeightIndex()
    {
        Rank(GetAllByTeam(0));
        Rank(GetAllByTeam(1));
    }

    /// <summary>Gives the AI of full teams their places.</summary>
    public void SetAICharacteristic()
    {
        if (!AIControlUtil.Is1On1 && GetAllByTeam(0).Count == 3 && GetAllByTeam(1).Count == 3)
        {
            SetVirtualPosition(GetAllByTeam(0));
            SetVirtualPosition(GetAllByTeam(1));
        }
    }

    private static int GetHeightValue(Character character) => character.gamePosition switch
    {
        Character.GamePosition.PG => 1,
        Character.GamePosition.SG => 2,
        Character.GamePosition.SF => 3,
        Character.GamePosition.PF => 4,
        Character.GamePosition.C => 5,
        _ => 0,
    };

    private static void Rank(List<Character> members)
    {
        // Sorts the living team list, so its order changes for all who read it, while
        // allCharacters keeps its own. C, PG, SF have the values 5, 1, 3 and end as PG 0, SF 1, C
        // 2. List.Sort promises no order between equal positions.
        members.Sort((a, b) => GetHeightValue(a).CompareTo(GetHeightValue(b)));
        for (int i = 0; i < members.Count; i++)
        {
            members[i].heightIndex = i;
        }
    }

    /// <summary>
    /// A uid of 0 belongs to no account, so it never matches, even if the user's own number is 0.
    /// </summary>
    private static bool IsOwnAccount(CharacterInfo info)
        => info.uid != 0 && (int)info.uid == UsersDataManager.instance.playUserData.uid;

    /// <summary>Names the player and gives him the controls and the channel of whoever drives him.</summary>
    private static void Wire(Character character)
    {
        (string prefix, bool isLocal) = character.charType switch
        {
            CharacterType.USER_ORIGINAL => ("User_", true),
            CharacterType.USER_REMOTE => ("UserRemote_", false),
            CharacterType.AI_REMOTE => ("AIRemote_", false),
            _ => ("AI_", true),
        };
        character.Object.Name = prefix + character.charID;
        bool isUser = character.charType == CharacterType.USER_ORIGINAL;
        // At most one flag is true: the first for the user's own player, the second for an AI
        // driven here. Remote players get neither and listen on the client channel instead of the
        // server one.
        character.HandOver(isUser, isLocal && !isUser);
        Messenger.Subscribe(isLocal
            ? Message.Channel.CHARACTER_SERVER(character.charID)
            : Message.Channel.CHARACTER_CLIENT(character.charID));
    }

    private void ShowCooldowns(UICooldownTime? cooldowns)
    {
        if (cooldowns is null || Viewer.Played is not { } user)
        {
            return;
        }

        if (!GameModeHelper.isTeamControl)
        {
            cooldowns.AddCooldownTimeElements(user);
            return;
        }

        foreach (Character character in GetAllByTeam(user.team))
        {
            cooldowns.AddCooldownTimeElements(character);
        }
    }

    private void TellSidesApart()
    {
        if (others is not { } opponents)
        {
            return;
        }

        if (GlobalConfigureManager.SET_OPPONENT_GRAY)
        {
            foreach (Character opponent in opponents)
            {
                // Set directly, because ApplyShader fills this field only when it is null, and it
                // already holds defaultShader.
                opponent.shader = grayScale;
            }

            ApplyShader(opponents, grayScale);
            ApplyMotionGrayGhostShader(opponents);
        }
        else
        {
            ApplyMotionGhostShader(opponents);
        }

        // Can't be null here: ours and others both depend on Character.user, and others was just
        // found.
        ApplyMotionGhostShader(ours!);
    }
}
