using Sideline.ContentBuilder;

namespace Sideline.Tests;

public sealed class DialogueImporterTests : IDisposable
{
    private const string Last = "<Node><NodeIndex>1</NodeIndex><NodeText>AGAIN</NodeText></Node>";

    private readonly Folder _content = new();
    private readonly Folder _bundles = new();

    public void Dispose()
    {
        _content.Dispose();
        _bundles.Dispose();
    }

    [Theory]
    [InlineData(Last + "<Node><NodePopup>Gift</NodePopup><NodeElement>Dunk</NodeElement></Node>", null)]
    [InlineData(Last, "another line follows it.")]
    [InlineData(Last + Last, "One line has the NodeIndex 1")]
    [InlineData(Last + "<Node><NodeText>AGIAN</NodeText></Node>", "Did you mean \"AGAIN\"?")]
    [InlineData(Last + "<Node><NodePopup>Gfit</NodePopup></Node>", "There is no picture \"Gfit\"")]
    [InlineData(Last + "<Node><NodeElement>Stick</NodeElement></Node>", "There is no control to point at \"Stick\".")]
    [InlineData(Last + "<Node><NodeTxt>AGAIN</NodeTxt></Node>", "There is no element \"NodeTxt\".")]
    public void A_conversation_names_only_what_exists_and_leaves_room_for_the_play(string nodes, string? mistake)
    {
        _content["Texts/Lobby/kit.csv"] = "key,KOR,ENG,CHN,TWN,JPN\nAGAIN,,Again,再来,,";
        _content["Assets/ZanraGame/Res/UIResources/Tutorial/Gift.drawing"] = "icon=ball";
        _content["Assets/ZanraGame/Res/Dialogues/a.xml"] = $"<Dialogue><Nodes>{nodes}</Nodes></Dialogue>";

        IReadOnlyList<Mistake> found = new ContentBuild(new BundleNames(".bd", []), new CopyImporter())
            .Import(new DialogueImporter(new CopyImporter()), ".xml")
            .Produce(new JoiningProducer())
            .Run(_content.Path, _bundles.Path).Mistakes;

        Assert.Equal(mistake is null ? 0 : 1, found.Count);
        Assert.All(found, each => Assert.Contains(mistake!, each.Text));
    }
}
