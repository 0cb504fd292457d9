using Sideline;

/// <summary>
/// Shows the characters, or the record of the one who is looked at, on a scene without the lobby's stack of screens.
/// </summary>
public sealed class Ko_GameMyCharacterModel : Component
{
    /// <summary>Whose skills are managed.</summary>
    public static int selectedMyCharacterID;

    public Ko_GameMyCharacters myCharacter = null!;
    public Ko_GameCharacterDetail characterDetail = null!;

    public static Ko_GameMyCharacterModel? instance { get => field.OrNull(); private set; }

    public EnumCharacterModel characterModel { get; private set; }

    public void ShowCharacterModel(EnumCharacterModel model)
    {
        HideAll();
        characterModel = model;
        switch (model)
        {
            case EnumCharacterModel.MyCharacter:
                myCharacter.Object.Active = true;
                myCharacter.Refresh();
                break;
            case EnumCharacterModel.CharacterDetail:
                characterDetail.ShowHeroDetail([Ko_GameMyCharacters.CurrentSkinID]);
                break;
            case EnumCharacterModel.SkillManager:
                PublicGameData.SkillCharacterID = selectedMyCharacterID;
                break;
        }
    }

    public void ShowRecord() => ShowCharacterModel(EnumCharacterModel.CharacterDetail);

    public void HideAll() => myCharacter.Object.Active = characterDetail.Object.Active = false;

    /// <summary>Goes back to the characters, and from them to the lobby.</summary>
    public void OnReturn()
    {
        SceneData.LayoutOperation = characterModel switch
        {
            EnumCharacterModel.CharacterDetail => "2001003",
            EnumCharacterModel.GameTrain => "2001004",
            EnumCharacterModel.SkillManager => "2001002",
            _ => "1001001",
        };
        if (characterModel == EnumCharacterModel.MyCharacter)
        {
            LoneScene.Leave();
        }
        else
        {
            ShowCharacterModel(EnumCharacterModel.MyCharacter);
        }
    }

    protected override void OnCreated()
    {
        instance = this;
        LoneScene.Prepare();
    }

    protected override void OnEnabled()
    {
        TopMain.NotifyTopMainUpdate();
        ShowCharacterModel(EnumCharacterModel.MyCharacter);
    }

    /// <summary>Whoever came from a reward of an activity finds that activity open again.</summary>
    protected override void OnDestroyed()
    {
        PublicDataManager.IsUpdateHeroList = true;
        PublicDataManager.IsRetrunEnterActivity |= PublicDataManager.IsClickSlotEnterMyCharacter;
        PublicDataManager.IsClickSlotEnterMyCharacter = false;
        PublicDataManager.ActivityTabIndex = 0;
        instance = ReferenceEquals(instance, this) ? null : instance;
    }
}
