namespace Clankdown.Game;

public partial class XMLReaderBase
{
    /// <summary>Where a reader takes its text from.</summary>
    public enum eParserType
    {
        RESOURCE,
        LOCAL_DATA,
        ONLINE_FILE,
        MAX,
    }
}
