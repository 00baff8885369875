namespace Clankdown.Rules;

/// <summary>A place in a team, before its robot is built.</summary>
public sealed record TagRobotInfo(int index, RobotType type, RobotCardInfo robotInfo);
