namespace Sideline.ContentBuilder.Flights;

/// <summary>Where players can stand, and so throw, and where the ball stays.</summary>
internal sealed record Court(CourtArea Players, CourtArea Ball)
{
    public static Court Read(string recipe)
    {
        List<RecipePart> parts = RecipePart.ReadAll(recipe);
        return new Court(Area(parts, "players"), Area(parts, "ball"));
    }

    private static CourtArea Area(List<RecipePart> parts, string kind)
    {
        RecipePart part = parts.Find(found => found.Kind == kind)
            ?? throw new RecipeException(1, $"The heading \"{kind}\" is missing.");
        Extent x = part.Need("x").Extent(0);
        Extent z = part.Need("z").Extent(0);
        return new CourtArea(x.Low, x.High, z.Low, z.High);
    }
}
