/// <summary>What <see cref="Ko_GameMyCharacterModel"/> shows. The last two have screens of their own.</summary>
public enum EnumCharacterModel
{
    MyCharacter = 0,
    CharacterDetail = 1,
    GameTrain = 2,
    SkillManager = 3,
}
