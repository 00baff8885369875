namespace Clankdown.Rules;

/// <summary>The AI's style with a robot.</summary>
public enum eRobotBehavior
{
    Agg,
    Def,
    AggDef,
    DefAgg,
}
