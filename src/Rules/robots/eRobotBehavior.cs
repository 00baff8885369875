namespace Clankdown.Rules;

/// <summary>How the computer fights with a robot.</summary>
public enum eRobotBehavior
{
    Agg,
    Def,
    AggDef,
    DefAgg,
}
