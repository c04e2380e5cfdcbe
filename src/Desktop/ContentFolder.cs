namespace Desktop;

static class ContentFolder
{
    /// <summary>The folder "content" beside the program or, when it runs from its sources, the one that the build made there.</summary>
    public static string Find()
    {
        var beside = Path.Combine(AppContext.BaseDirectory, "content");
        if (Directory.Exists(beside))
            return beside;

        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var built = Path.Combine(folder.FullName, "out", "content");
            if (Directory.Exists(built))
                return built;
        }

        throw new DirectoryNotFoundException("The game's content is missing: build the program again, or put the folder \"content\" beside it.");
    }
}
