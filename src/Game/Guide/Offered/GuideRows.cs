using Game.Config.Rooms;

namespace Game.Guide;

/// <summary>Finds a row of the lessons' table by its id.</summary>
public static class GuideRows
{
    public static TableGuide? GetTableGuide(this DataVisiter tables, int id) => tables.Row<TableGuide>(id);
}
