using System.Runtime.CompilerServices;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// The classes of the actions. They are found by the names of their IDs, so one that is abstract or bears another name
/// would leave the players without that action: each of these is a fault, of the content build and of every match.
/// </summary>
public sealed class ActionCatalog
{
    private readonly Dictionary<ID, Type> _classes = [];
    private readonly Dictionary<ID, ActionClips> _clips = [];
    private readonly List<string> _faults = [];

    public ActionCatalog(IEnumerable<Type> types)
    {
        foreach (Type type in types.Where(type => type.IsSubclassOf(typeof(CharacterBehaviour))))
        {
            Enter(type);
        }
    }

    /// <summary>The actions of this program.</summary>
    public static ActionCatalog Game { get; } = new(typeof(CharacterBehaviour).Assembly.GetTypes());

    /// <summary>What each action declares that it plays.</summary>
    public IReadOnlyDictionary<ID, ActionClips> Clips => _clips;

    /// <summary>A sentence for each class that can't be found under its ID.</summary>
    public IReadOnlyList<string> Faults => _faults;

    /// <summary>The class of an action; none for an ID that only names a state.</summary>
    public Type? Find(ID id) => _classes.GetValueOrDefault(id);

    private void Enter(Type type)
    {
        ID named = Enum.TryParse(type.Name, ignoreCase: true, out ID parsed) ? parsed : ID.None;
        if (type.IsAbstract)
        {
            if (named != ID.None)
            {
                _faults.Add($"The action {type.Name} is abstract, so nobody can have it.");
            }

            return;
        }

        // ID and clips are the same for every instance, and no scene is needed to ask for them.
        CharacterBehaviour sample = (CharacterBehaviour)RuntimeHelpers.GetUninitializedObject(type);
        if (sample.charBehavID != named)
        {
            _faults.Add($"The class {type.Name} is the action {sample.charBehavID}, and must bear that name.");
        }
        else if (named != ID.None)
        {
            _classes.Add(named, type);
            _clips.Add(named, sample.clips);
        }
    }
}
