/*
 * Builds the least that characters need in order to run: a game, a GameManager with its helpers, a
 * CharacterManager and the collision manager. Tests call Add for each player, change his input or
 * state, and call Run to let time pass. The clock, the game mode and the user's ID are static, so
 * the constructor sets them anew for each instance.
 */
using System.Numerics;
using Sideline;
using Zanra;

/// <summary>
/// A few players on an endless floor, with nothing of a match but its clock's owner: enough to see how input becomes
/// movement. What needs rules, skills or a ball is tested in whole matches.
/// </summary>
internal sealed class Players : IDisposable
{
    private readonly TestGame _game = new();

    public Players(GameMode mode = GameMode.SINGLE_1ON1)
    {
        GameModeHelper.SetGameMode(mode);
        GameTime.local = 0;
        // A test that wants the user's own player has to add him with ID 1.
        Character.userCharID = 1;
        SceneObject manager = new("GameManager");
        manager.Add<GameManager>(game =>
        {
            // The manager is there to be asked, not to play: Run moves the clock in its place.
            game.Enabled = false;
            game.ui = manager.Add<UIGame>();
            game.packetHandler = manager.Add<PacketHandler>();
            game.cinematic = manager.Add<CinematicController>();
            game.npcController = manager.Add<NPCController>(people
                => people.MCU = AssetBundleLoader.LoadPrefab("Assets/ZanraCharacterSystem/Res/Referee.prefab")!);
        });
        Manager = new SceneObject("Characters").Add<CharacterManager>();
        Contacts = Manager.Object.Add<CharacterCollisionManager>();
    }

    public Engine Engine => _game.Engine;

    public CharacterManager Manager { get; }

    public CharacterCollisionManager Contacts { get; }

    public Character Add(uint id, CharacterType type, int team, Vector3 place)
    {
        SceneObject body = new(type + " " + id, Manager.Object);
        // The place is set before the components are added, so they find the body where it is to
        // stand.
        body.Transform.Position = place;
        Character character = body.Add<Character>(made =>
        {
            made.charID = id;
            made.charType = type;
            made.team = team;
        });
        body.Add<CharacterPosition>();
        body.Add<CharacterHelper>();
        SceneObject model = new("Body", body);
        model.Add<Animator>();
        // The model needs its Animator before it is handed over here, and the manager gets the
        // character only when he is complete.
        body.Add<CharacterAnimator>().Initialize(model);
        Manager.Add(id, character);
        return character;
    }

    public void Run(double seconds)
    {
        // A part of a frame counts as a whole one: 0.01 seconds are 0.6 frames and play one, and 0
        // plays none.
        for (int frame = 0; frame < seconds * 60; frame++)
        {
            // The clock moves first, so the step already sees the new time.
            GameTime.local += 1 / 60f;
            Engine.Step();
        }
    }

    public void Dispose() => _game.Dispose();
}
