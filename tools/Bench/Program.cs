using Bench;
using Engine;

// One line a figure: name, value, unit. See the README for what they should reach.
Log.Sink = null;
using var screen = new VirtualScreen();
ProgramBench.Run();
LevelBench.Run();
SaveBench.Run();
WindowBench.Run();
