using System.Collections;
using System.Globalization;
using Sideline;
using Tables;
using Model = Zanra.CinematicController.Model;

namespace Zanra;

/// <summary>The root of a scene of films: knows its cutscenes and actors, and gives the actors their models.</summary>
public partial class CinematicScene : Component
{
    /// <summary>What the name of such a scene begins with.</summary>
    public const string PRE_FIX = "Cinematic";

    /// <summary>What the name of such a scene ends with.</summary>
    public const string POST_FIX = "_GAME";

    public string stageName = "";

    /// <summary>The actors for players. Of those of a side and a film, the first is cast first.</summary>
    public List<CinematicCharacter> cCharacters = [];

    /// <summary>The actors for cheerleaders.</summary>
    public List<CinematicCheerLeader> ccheerCharacters = [];

    /// <summary>Each lies on an object that is named as its <see cref="Type"/>.</summary>
    public List<Cutscene> cutscenes = [];

    public enum Type
    {
        None = 0,
        Opening1On1 = 1,
        Opening3On3 = 2,
        Ceremony = 3,
        GameEndWin = 4,
        GameEndLose = 5,
    }

    public float duration1On1 => GetDuration(Type.Opening1On1);

    public float duration3On3 => GetDuration(Type.Opening3On3);

    /// <summary>A film's length in seconds; 0 for one that the scene lacks.</summary>
    public float GetDuration(Type type) => FindCutscene(type.ToString())?.Length ?? 0;

    /// <summary>Plays a film from its beginning, in place of any other.</summary>
    /// <returns>Its length in seconds; 0 for one that the scene lacks.</returns>
    public float PlayCinematicScene(string name)
    {
        cutscenes.ForEach(each => each.Object.Active = false);
        if (FindCutscene(name) is not { } cutscene)
        {
            return 0;
        }

        cutscene.Object.Active = true;
        cutscene.Stop();
        cutscene.RunningTime = -0.001f;
        cutscene.Play();
        return cutscene.Length;
    }

    /// <summary>Has the actors of a film play for the other team.</summary>
    public void ReverseTeam(Type type)
    {
        foreach (CinematicCharacter actor in cCharacters.Concat(ccheerCharacters).Where(it => it.cinematicType == type))
        {
            actor.team = actor.team == CinematicCharacter.Team.Home
                ? CinematicCharacter.Team.Away
                : CinematicCharacter.Team.Home;
        }
    }

    /// <summary>Gives the actors of a film the match's players and cheerleaders, one a frame.</summary>
    /// <param name="match">Says who plays.</param>
    /// <param name="type">The film.</param>
    /// <param name="models">The models that earlier films have left, to which new ones are added.</param>
    public IEnumerator FeedZanraLobby2Data(ZanraLobby2Game match, Type type, List<Model>? models)
    {
        foreach (ZanraLobby2Game.CharacterInfo player in match.characters)
        {
            if (FreeActor(cCharacters, (int)player.team, type) is { } actor
                && CharacterTable.Find_id((int)player.model) is { } row)
            {
                Cast(actor, row.fbx, models);
                Enum.TryParse(row.positionStr, out Character.GamePosition position);
                actor.nameTag?.AddInformation(position, player.nickName, player.guildName, actor.Transform);
                actor.Object.Active = false;
                yield return null;
            }
        }

        foreach (CheerLeader leader in GameManager.Instance?.cheerLeaderManager?.cheerLeaders.Values.ToArray() ?? [])
        {
            if (leader.ownerCharacter.OrNull() is { } owner
                && FreeActor(ccheerCharacters, owner.team, type) is { } actor)
            {
                Cast(actor, leader, models);
                actor.Object.Active = false;
                yield return null;
            }
        }
    }

    /// <summary>For authors: fills the lists from what lies below this object, and takes every model away.</summary>
    public bool PackCinematics(string name)
    {
        stageName = name;
        cutscenes = Object.GetAllInChildren<Cutscene>(inactiveToo: true);
        List<CinematicCharacter> actors = Object.GetAllInChildren<CinematicCharacter>(inactiveToo: true);
        actors.ForEach(actor => actor.DestroyModelMesh());
        ccheerCharacters = [.. actors.OfType<CinematicCheerLeader>()];
        cCharacters = [.. actors.Where(actor => actor is not CinematicCheerLeader)];
        return true;
    }

    /// <summary>For authors: writes a row for each film, with a running number, the stage, name and length.</summary>
    public void WriteSceneInformation(int index, List<string> columns, CsvWriter writer)
    {
        foreach (Cutscene cutscene in cutscenes)
        {
            columns.AddRange(
                (index++).ToString(CultureInfo.InvariantCulture),
                string.Concat(stageName.Where(char.IsDigit)),
                cutscene.Object.Name,
                cutscene.Length.ToString(CultureInfo.InvariantCulture));
            writer.WriteRow(columns);
            columns.Clear();
        }
    }

    private static CinematicCharacter? FreeActor(IEnumerable<CinematicCharacter> actors, int team, Type type)
        => actors.FirstOrDefault(actor => !actor.isAssigned && (int)actor.team == team && actor.cinematicType == type);

    private static void Cast(CinematicCharacter actor, string fbx, List<Model>? models)
    {
        Model? free = models?.Find(
            model => model.fbx == fbx && model.cinematicCharacter is { isAssigned: false } last
                && last.team == actor.team);
        if (free is not null)
        {
            actor.ReplaceModel(free);
        }
        else if (actor.CreateModel(fbx) is { } made)
        {
            models?.Add(new Model(fbx, made, actor));
        }
    }

    private static void Cast(CinematicCharacter actor, CheerLeader leader, List<Model>? models)
    {
        if (models is not null && leader.modelobj.OrNull() is { } fromCourt)
        {
            models.Add(new Model(leader.modelName, fromCourt, actor));
            actor.ReplaceModel(models[^1]);
        }
        else if (actor.CreateModel(leader.path) is { } made)
        {
            models?.Add(new Model(leader.modelName, made, actor));
        }
    }

    private Cutscene? FindCutscene(string name) => cutscenes.Find(cutscene => cutscene.Object.Name == name);
}
