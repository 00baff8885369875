namespace Clankdown.Art;

/// <summary>The emitters of an effect, for one set of parameters.</summary>
public sealed class EffectRecipe(IReadOnlyList<Emitter> layers)
{
    public IReadOnlyList<Emitter> Layers { get; } = layers;
    public Emitter? Flight { get; } = layers.FirstOrDefault(l => l.Make == Make.Flight);
    public Emitter? Ribbon { get; } = layers.FirstOrDefault(l => l.Make == Make.Ribbon);
    public bool IsSteady { get; } = layers.Any(l => l.Steady);

    /// <summary>Seconds until the last particle has started.</summary>
    public float Starts { get; } = layers.Select(l => l.Wait + (l.Steady ? 0 : l.Over)).DefaultIfEmpty().Max();

    public float End => Layers.Select(l => l.End).DefaultIfEmpty().Max();
}

/// <summary>The parameters that an effect's name adds to its recipe.</summary>
/// <param name="Strength">From 0, a jab, to 1, the blow that ends a combo.</param>
/// <param name="Colours">A palette of colours.txt; each of the three material families has one of its name.</param>
/// <param name="With">Lines of the recipe with "only" and this word are used, too.</param>
public readonly record struct Dose(float Strength, string Colours, string Grade = "", float Size = 1, string With = "");
