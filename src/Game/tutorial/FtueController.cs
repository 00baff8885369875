namespace Clankdown.Game;

/// <summary>Leads a new player through the first fights and the menu between them.</summary>
public sealed partial class FtueController : Component
{
    const string CheckPointKey = "FTUECheckPoint";

    public FTUE_CHECKPOINT_STATES m_FtueCheckPointStates;

    public static FtueController Instance => One<FtueController>("FtueController", survives: true);

    public FTUE_CHECKPOINT m_FtueCheckPoint
    {
        get;
        set => Prefs.Set(CheckPointKey, (int)(field = value));
    }

    public void SetMenuController(MainMenuContoller menu) { }

    public void LoadOnLaunch()
    {
        m_FtueCheckPoint = (FTUE_CHECKPOINT)Prefs.GetInt(CheckPointKey);
        m_FtueCheckPointStates = FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_1;
    }
}
