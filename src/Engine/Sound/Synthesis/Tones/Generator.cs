namespace Clankdown.Engine.Synthesis;

/// <summary>What a layer of a recipe consists of, before its filters and its envelope: a struck <see cref="Substance"/>, a <see cref="Wave"/> or <see cref="Noise"/>.</summary>
abstract class Generator
{
    /// <summary>Adds its samples to a silent buffer.</summary>
    public abstract void AddTo(Span<float> s, in Layer layer, ref Chance chance);
}
