namespace Clankdown.Game;

/// <summary>The name by which scripts know a <see cref="BaseScreen"/>.</summary>
public interface IScreen;
