namespace Clankdown.Rules;

/// <summary>Who gets what the player presses: the robot, nobody, or a quick-time event.</summary>
public enum InputState { Open, Closed, Event }
