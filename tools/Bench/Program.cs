using Bench;
using Engine;

// One line a figure: name, value, unit. See the README for what they should reach. "program", "room", "save", "still", "level", "hotel", "window", "event", "map", "server", "download", "net", "hotel-rules" measure only that;
// "event season", "event branch", "event slot" only one screen.
if (!args.Contains("--log")) Log.Sink = null;
using var screen = new VirtualScreen();
if (Asked("program")) ProgramBench.Run();
if (Asked("room")) RoomBench.Run();
if (Asked("save")) SaveBench.Run();
if (Asked("still")) StillBench.Run();
if (Asked("level")) LevelBench.Run();
if (Asked("hotel")) HotelFrameBench.Run();
if (Asked("window")) WindowBench.Run();
if (Asked("event")) EventBench.Run(args);
if (Asked("map")) LevelMapBench.Run();
if (Asked("server")) ServerBench.Run();
if (Asked("download")) DownloadBench.Run();
if (Asked("net")) NetworkBench.Run();
if (Asked("table")) TableBench.Run();
if (Asked("hotel-rules")) HotelRulesBench.Run();

bool Asked(string name) => args.Contains(name) || !args.Any(static each => !each.StartsWith('-'));
