namespace Zanra;

/// <summary>Makes the training of a skill: by the class that is named after it, if there is one.</summary>
public static class TrainingBehaviourFactory
{
    public static TrainingBehaviour Create(int id)
        => GetTrainingType(id) is { } type
            ? (TrainingBehaviour)Activator.CreateInstance(type, id)!
            : new TrainingBehaviour(id);

    public static Type? GetTrainingType(int id)
        => ActionClasses<TrainingBehaviour>.Find($"{(CharacterBehaviour.ID)id}Training");
}
