using System.Numerics;
using Sideline;
using Zanra;

/// <summary>
/// A rim over a three-point line, a ball that nobody moves, and players who have ratings and actions: enough to ask
/// them what they could do.
/// </summary>
internal sealed class Gym : IDisposable
{
    public static readonly Vector3 Rim = new(0, 3.05f, 12);

    private readonly Players _players = new();

    public Gym()
    {
        ZanraLobby2Game.Instance.characters.Clear();
        new SceneObject("Court").Add<Stage>(court =>
        {
            court.rim = new SceneObject("Rim", court.Object).Transform;
            court.rim.Position = Rim;
            court.ThreePointCollideMesh = Box(court, new Vector3(0, 0, 9.5f), new Vector3(13.4f, 2, 9));
            court.characterMovableArea = Box(court, new Vector3(0, 0, 6), new Vector3(14, 1, 14));
            court.ballRestrictedArea = court.characterMovableArea;
        });
        new SceneObject("Ball").Add<Ball>(ball =>
        {
            ball.Enabled = false;
            ball.countingMachine = ball.Object.Add<CountingMachine>();
        });
    }

    public Engine Engine => _players.Engine;

    public Ball Ball => Ball.Current;

    /// <summary>Adds a player who is so good at everything.</summary>
    public Character Add(int team, Vector3 place, float rating = 60, CharacterType type = CharacterType.USER_ORIGINAL)
    {
        uint id = (uint)CharacterManager.Current.allCharacters.Count + 1;
        Character character = _players.Add(id, type, team, place);
        character.nickName = $"player {id}";
        character.modelIndex = CharacterTable.GetAt(0)!.id;
        character.fsm = new SceneObject("Actions", character.Object);
        character.Object.Add<CooldownTime>();
        character.Object.Add<CharacterSkill>();
        character.Object.Add<CharacterEffect>();
        GiveBody(character);
        ZanraLobby2Game.Instance.characters.Add(new ZanraLobby2Game.CharacterInfo
        {
            nickName = character.nickName,
            stat = new(
                rating, rating, rating, rating, rating, rating, rating, rating, rating, rating, rating, rating, rating,
                rating),
        });
        return character;
    }

    /// <summary>Gives a player an action that does nothing but be there.</summary>
    public PlainAction Learn(Character character, CharacterBehaviour.ID id)
    {
        PlainAction action = character.fsm!.Add<PlainAction>(made =>
        {
            made.Id = id;
            made.Enabled = false;
        });
        character.AddBehaviourToCharacter(id, action);
        return action;
    }

    public void GiveBall(Character character)
    {
        Ball.state.behaviour = BallBehaviour.ID.OWNED;
        Ball.state.charID = character.charID;
    }

    public void Run(double seconds) => _players.Run(seconds);

    public void Dispose() => _players.Dispose();

    /// <summary>Lets a player's body move as in the real content.</summary>
    private static void GiveBody(Character character)
    {
        GameManager.Current.animationContainer.ResetCharacterAnimationWithNewBodyShapes(["MD"]);
        Animator body = character.animator.animator;
        body.Skeleton = AssetBundleLoader.LoadAsset<Skeleton>("assets/zanrashare/res/charactermodels/md/md.skeleton");
        body.Controller = Character.LoadController(character, "MD");
        character.model = body.Object;
    }

    private static BoxCollider Box(Stage court, Vector3 center, Vector3 size)
        => new SceneObject("Area", court.Object).Add<BoxCollider>(box =>
        {
            box.Center = center;
            box.Size = size;
        });
}
