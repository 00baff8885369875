namespace Clankdown.Art;

/// <summary>The parameters that an effect's name adds to its recipe.</summary>
/// <param name="Strength">From 0, a jab, to 1, the blow that ends a combo.</param>
/// <param name="Colours">A palette of colours.txt; each of the three material families has one of its name.</param>
/// <param name="With">Lines of the recipe with "only" and this word are used, too.</param>
public readonly record struct Dose(float Strength, string Colours, string Grade = "", float Size = 1, string With = "");
