namespace Clankdown.Rules;

public partial class XMLReaderBase
{
    /// <summary>Source from which a reader takes its text.</summary>
    public enum eParserType
    {
        RESOURCE,
        LOCAL_DATA,
        ONLINE_FILE,
        MAX,
    }
}
