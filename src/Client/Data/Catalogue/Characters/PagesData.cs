/// <summary>Marks what a list with pages can show.</summary>
public interface PagesData;
