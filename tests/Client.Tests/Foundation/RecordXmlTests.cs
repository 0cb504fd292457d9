/*
 * Checks RecordXml against XmlSerializer, whose texts it has to read and match. One test writes
 * two filled records with both, lets the library read and rewrite both texts, and compares the
 * results. It then reads the library's own text with RecordXml and expects RecordXml's usual
 * output. The other test feeds RecordXml broken texts. Text supplies the XmlWriter for both
 * writers.
 */
using System.Xml;
using System.Xml.Serialization;
using Zanra;

public sealed class RecordXmlTests
{
    /// <summary>Stored files were written by the library's serializer.</summary>
    [Fact]
    public void Records_have_the_form_that_the_library_gives_them()
    {
        // The values are picked for what is hard to write: an enum, markup characters in a string,
        // Chinese letters, a negative number, infinity, lists, nested records, and a second
        // character left at its defaults.
        ZanraLobby2Game match = new()
        {
            gameMode = ZanraLobby2Game.GameMode.TUTORIAL,
            ChosenStage = 6,
            networkKey = "<a & b>",
            characters =
            [
                new()
                {
                    nickName = "李玲",
                    mentor_list = [-1, 7],
                    skills = [3, 4],
                    stat = new() { run = 70.25f },
                    aiProb = new() { pass = float.PositiveInfinity },
                    runes = [new() { id = 5, value = 0.1f }],
                },
                new(),
            ],
        };
        // So small a float is written with an exponent, which the reader has to accept too.
        AICoreData thoughts = new() { brainSpeed = 1e-9f };
        thoughts.Complete();
        foreach (object record in new object[] { match, thoughts })
        {
            XmlSerializer library = new(record.GetType());
            string theirs = Text(writer => library.Serialize(writer, record));
            string ours = Text(writer => RecordXml.Write(writer, record));

            // The raw texts may differ in form. Passing both through the library first leaves
            // differences in content to be found.
            Assert.Equal(Again(library, theirs), Again(library, ours));
            using XmlReader reader = XmlReader.Create(new StringReader(theirs));
            // Reading must lose nothing: whatever RecordXml missed in the library's text would be
            // absent when it writes the record again.
            Assert.Equal(ours, Text(writer => RecordXml.Write(writer, RecordXml.Read(record.GetType(), reader))));
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("<AICoreData><brainSpeed>fast</brainSpeed></AICoreData>")]
    [InlineData("<AICoreData><brainSpeed>1</brainSpeed>")]
    [InlineData("<ZanraLobby2Game />")]
    [InlineData("<AICoreData><aiEvaluatorDesc><Any><name>Sing</name></Any></aiEvaluatorDesc></AICoreData>")]
    public void A_broken_record_is_refused(string text)
    {
        using XmlReader reader = XmlReader.Create(new StringReader(text));
        // Throws wants exactly this type, so the XmlException that an empty or unclosed text
        // causes in the reader must not come out bare.
        Assert.Throws<InvalidOperationException>(() => RecordXml.Read(typeof(AICoreData), reader));
    }

    /// <summary>What the library makes of a text that it has read.</summary>
    private static string Again(XmlSerializer library, string text)
        => Text(writer => library.Serialize(writer, library.Deserialize(new StringReader(text))));

    private static string Text(Action<XmlWriter> write)
    {
        StringWriter text = new();
        // The writer holds text back until it is disposed, so the block has to end before the
        // string is taken.
        using (XmlWriter writer = XmlWriter.Create(text))
        {
            write(writer);
        }

        return text.ToString();
    }
}
