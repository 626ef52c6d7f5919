using Game.Config.Rooms;

namespace Game.Guide;

/// <summary>Lets the visitor of all tables find the lessons' rows too.</summary>
public static class GuideRows
{
    public static TableGuide? GetTableGuide(this DataVisiter tables, int id) => tables.Row<TableGuide>(id);
}
