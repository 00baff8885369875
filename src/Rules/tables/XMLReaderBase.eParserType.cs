namespace Clankdown.Rules;

public partial class XMLReaderBase
{
    /// <summary>Where a reader gets its text.</summary>
    public enum eParserType
    {
        RESOURCE,
        LOCAL_DATA,
        ONLINE_FILE,
        MAX,
    }
}
