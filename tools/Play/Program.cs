Console.WriteLine("Play");
