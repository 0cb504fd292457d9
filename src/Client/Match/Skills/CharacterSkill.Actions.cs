using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Making a character's actions and finding them.</content>
public sealed partial class CharacterSkill
{
    private static readonly Dictionary<Type, ID> type2CharacterBehaviourID = [];

    /// <summary>Gives the character an action; none when it has it already or nothing bears that name.</summary>
    public CharacterBehaviour? GenerateZanraBehaviour(ID id, uint level)
    {
        if (id == ID.None || character.IsContainZanraBehaviour(id))
        {
            return null;
        }

        if (ActionCatalog.Game.Faults is [string fault, ..])
        {
            throw new InvalidOperationException(fault);
        }

        Character.LoadEquipAnims(
            character, character.GetAnimatorController(), character.table?.bodyShape ?? "", (int)id, (int)level);
        if (ActionCatalog.Game.Find(id) is not { } type)
        {
            return null;
        }

        CharacterBehaviour action = (CharacterBehaviour)character.fsm!.Add(type);
        action.level = level;
        character.AddBehaviourToCharacter(id, action);
        return action;
    }

    public CharacterBehaviour? GenerateZanraBehaviour(uint skillID, uint level)
        => GenerateZanraBehaviour((ID)skillID, level);

    /// <summary>The character's action of an ID, or none.</summary>
    public CharacterBehaviour? GetZanraBehaviour(ID id) => character.GetZanraBehaviour(id);

    /// <summary>The character's action of a class, or none.</summary>
    public T? GetZanraBehaviour<T>()
        where T : CharacterBehaviour
    {
        if (!type2CharacterBehaviourID.TryGetValue(typeof(T), out ID id))
        {
            id = Enum.Parse<ID>(typeof(T).Name, ignoreCase: true);
            type2CharacterBehaviourID.Add(typeof(T), id);
        }

        return character.GetZanraBehaviour(id) as T;
    }
}
