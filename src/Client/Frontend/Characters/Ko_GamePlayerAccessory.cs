using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>Puts ornaments on the account's characters, one after the other.</summary>
[OfAccount]
public sealed class Ko_GamePlayerAccessory : KoUIBehaviour
{
    public CharacterView characterView = null!;
    public ScrollableAreaController Ornaments = null!;
    public Label Name = null!;

    public static Ko_GamePlayerAccessory? instance { get => field.OrNull(); private set; }

    /// <summary>The ornaments that the account has.</summary>
    public static List<int> myOrnamentList { get; } = [];

    public KoGamePlayerAccessoryContext? wContext => context as KoGamePlayerAccessoryContext;

    /// <summary>The look that stands for who is shown. The context knows it also after a match, when this view is new.</summary>
    public int skinID => wContext?.charID ?? 0;

    private static CharacterDataManager Catalogue => CharacterDataManager.instance;

    private int Character => Catalogue.GetCharacterIDBySkinID(skinID);

    public override void Open()
    {
        Choose(skinID);
        base.Open();
        AskForOrnaments();
    }

    public override void Reopen()
    {
        Choose(skinID);
        base.Reopen();

        // After another scene this is a new view, and the one before it may have gone without an answer.
        AskForOrnaments();
    }

    public override void Refresh()
    {
        Name.Text = Catalogue.GetLocalName(Character);
        Ornaments.Refill(myOrnamentList, this);
    }

    public void OnClickLeftBtn() => Step(-1);

    public void OnClickRightBtn() => Step(1);

    /// <summary>Whether who is shown wears it.</summary>
    public bool Wears(int ornament)
        => UsersDataManager.instance.GetPlayerById(Character)?.ornamentList.Contains(ornament) == true;

    /// <summary>Puts an ornament on him, or takes it off.</summary>
    public void TakeOffOrEquipOrnament(int ornament, Component asker)
        => Ask(Http.TakeOffOrEquipOrnament(Character, ornament), OnSuccessTakeOffOrEquipOrnament, asker);

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        instance = ReferenceEquals(instance, this) ? null : instance;
    }

    private void AskForOrnaments() => Ask(Http.GetOrnamentInfo(), detail =>
    {
        myOrnamentList.Clear();
        myOrnamentList.AddRange(detail.Items("ornament_list").Select(ornament => ornament.Int("id")));
        Refresh();
    });

    private void OnSuccessTakeOffOrEquipOrnament(JToken detail)
    {
        (int ornament, int wearer) = (detail.Int("id", 0), detail.Int("playerid", 0));
        if (wearer == Character)
        {
            characterView.WearAccessory(wearer, ornament);
        }

        Refresh();
    }

    /// <summary>Goes to the next whom the account has, and from the last to the first.</summary>
    private void Step(int way)
    {
        List<CharacterData> all = UsersDataManager.instance.HeldCharacters;
        if (all.Count > 0)
        {
            int place = all.FindIndex(character => character.characterID == Character);
            int next = place < 0 ? Math.Min(way, 0) : place + way;
            Choose(Catalogue.GetSkinIdByCharacterId(all[(next + all.Count) % all.Count].characterID));
            Refresh();
        }
    }

    private void Choose(int skin)
    {
        wContext?.charID = skin;
        characterView.LoadCharacter(Character);
    }
}
