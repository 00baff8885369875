using System.Xml;

namespace Clankdown.Compatibility;

/// <summary>An XML document that can be queried by paths such as "root/None/Children". A copy in the player's data folder takes precedence.</summary>
public class XMLReaderBase
{
    /// <summary>Where a reader gets its text.</summary>
    public enum eParserType { RESOURCE, LOCAL_DATA, ONLINE_FILE, MAX }

    const string LocalFolder = "Brimvale3";
    const string Fallback = "SwipeInput/InputData/default";

    public readonly XmlDocument? m_Xml;

    public XMLReaderBase(string path, eParserType type, bool checkPackaged = true)
    {
        if (type == eParserType.LOCAL_DATA)
            m_Xml = Parse(path, LocalFile.Read(LocalFolder, path + ".xml"));
        if (m_Xml != null || type != eParserType.RESOURCE && !(type == eParserType.LOCAL_DATA && checkPackaged))
            return;

        m_Xml = Parse(path, AssetBundles.LoadText(path)) ?? Parse(Fallback, AssetBundles.LoadText(Fallback));
        if (m_Xml == null)
            Log.Error($"{Fallback}.xml: {GameTable.Missing}");
    }

    static XmlDocument? Parse(string path, string? text)
    {
        if (text == null)
            return null;

        try
        {
            // without entities: they could name files of the player or never end
            using XmlReader reader = XmlReader.Create(new StringReader(text),
                new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null });
            XmlDocument document = new() { XmlResolver = null };
            document.Load(reader);
            return document;
        }
        catch (XmlException e)
        {
            Log.Error($"{path}.xml:{e.LineNumber}: {e.Message}");
            return null;
        }
    }
}
