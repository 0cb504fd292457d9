using System.Text;
using System.Xml;
using Sideline;

namespace Zanra;

/// <summary>Reads and writes XML documents.</summary>
[Unpatchable]
public static class XMLParser
{
    /// <summary>The document in a text; an empty one when the text is no XML.</summary>
    public static XmlDocument loadXml(TextAsset xmlFile)
    {
        XmlDocument document = new() { XmlResolver = null };
        try
        {
            using XmlReader reader = XmlReader.Create(new MemoryStream(xmlFile.Bytes.ToArray()));
            document.Load(reader);
        }
        catch (XmlException)
        {
            // Whoever looks for something in the document finds nothing.
        }

        return document;
    }

    /// <summary>Writes a document over a file that exists; where there is none, none is made.</summary>
    public static void writeXml(string filepath, XmlDocument xmlDoc)
    {
        if (!File.Exists(filepath))
        {
            return;
        }

        using MemoryStream text = new();
        using (XmlWriter writer = XmlWriter.Create(
            text, new XmlWriterSettings { Encoding = new UTF8Encoding(false), Indent = true }))
        {
            xmlDoc.Save(writer);
        }

        SafeFile.Write(filepath, text.ToArray());
    }
}
