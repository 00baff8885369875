namespace Clankdown.Compatibility;

/// <summary>Sound groups; the member names are the names of the groups.</summary>
public enum eGroopName
{
    MenuSFX,
    Attack_Connect,
    Reaction_Sounds,
    Ground_Impact,
    Robot_Translation,
    Level_Up,
    Xp_Bar_Fill,
    Result_Slam,
    Block,
    Slow_Motion,
    Result_Screen,
    Result_Counter,
}
