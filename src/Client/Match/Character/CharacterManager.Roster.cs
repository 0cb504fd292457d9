namespace Zanra;

/// <content>Making the players of a match.</content>
public sealed partial class CharacterManager
{
    /// <summary>Builds the roster. It is whole when this returns.</summary>
    public void Initialize(CharacterInfos infos) => throw new NotImplementedException();

    public bool Create(CharacterInfo info) => throw new NotImplementedException();

    /// <summary>A training opponent.</summary>
    public static Character? CreateAI(uint model, string modelNameKey) => throw new NotImplementedException();
}
